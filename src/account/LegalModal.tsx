import { FileText } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { LegalText } from "./legal/LegalText";
import { LEGAL_TITLES, type LegalDocumentName, legalLanguage } from "./legalDocuments";

interface LegalModalProps {
  /** Nothing is drawn without one. */
  doc?: LegalDocumentName;
  onClose: () => void;
}

/** A legal document over the form that asks for its acceptance. */
export function LegalModal({ doc, onClose }: LegalModalProps) {
  const { t, language } = useI18n();
  if (!doc) return null;
  return (
    <FullScreenPage
      title={LEGAL_TITLES[legalLanguage(language)][doc]}
      icon={<FileText size={20} aria-hidden />}
      maxWidth="2xl"
      zIndex={LAYER.topPage}
      onClose={onClose}
    >
      <Card className="p-5 sm:p-8">
        <LegalText doc={doc} />
        <div className="mt-8 border-t border-line pt-5">
          <Button variant="secondary" className="w-full" onClick={onClose}>
            {t("legal_close")}
          </Button>
        </div>
      </Card>
    </FullScreenPage>
  );
}
