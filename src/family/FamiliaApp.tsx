import { ComingSoon } from "@/ui/ComingSoon";

export interface FamiliaAppProps {
  apiUrl: string;
  token: string;
  onLogout: () => void;
}

export function FamiliaApp(_props: FamiliaAppProps) {
  return <ComingSoon />;
}
