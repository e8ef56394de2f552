import { ComingSoon } from "@/ui/ComingSoon";

export interface LegalPageProps {
  doc: "terms" | "privacy" | "cookies" | "legal";
  onBack: () => void;
}

export function LegalPage(_props: LegalPageProps) {
  return <ComingSoon />;
}
