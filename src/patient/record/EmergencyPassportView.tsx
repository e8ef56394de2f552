import { ComingSoon } from "@/ui/ComingSoon";

export interface EmergencyPassportViewProps {
  apiUrl: string;
  onNavigateLogin: () => void;
}

export function EmergencyPassportView(_props: EmergencyPassportViewProps) {
  return <ComingSoon />;
}
