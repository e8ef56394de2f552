import { ComingSoon } from "@/ui/ComingSoon";

export interface AccountLinkPageProps {
  apiUrl: string;
  mode: "verify" | "reset";
  onGoLogin: () => void;
}

export function AccountLinkPage(_props: AccountLinkPageProps) {
  return <ComingSoon />;
}
