import { useI18n } from "@/i18n/useI18n";
import { BackButton } from "@/ui/BackButton";
import { Card } from "@/ui/Card";
import { useScreenTitle } from "@/ui/display/tabTitle";
import { LegalText } from "./legal/LegalText";
import { LEGAL_TITLES, type LegalDocumentName, legalLanguage } from "./legalDocuments";

interface LegalPageProps {
  doc: LegalDocumentName;
  onBack: () => void;
}

/** A legal document under an address of its own, open to everybody. */
export function LegalPage({ doc, onBack }: LegalPageProps) {
  const { t, language } = useI18n();
  useScreenTitle(LEGAL_TITLES[legalLanguage(language)][doc]);
  return (
    <main className="min-h-dvh bg-canvas px-4 py-6 sm:px-6 sm:py-10">
      <Card className="mx-auto max-w-[42rem] p-5 sm:p-10">
        <div className="mb-5">
          <BackButton label={t("returning")} onClick={onBack} />
        </div>
        <LegalText doc={doc} />
      </Card>
    </main>
  );
}
