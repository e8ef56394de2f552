import { BookOpenCheck, Layers } from "lucide-react";
import { accessWith } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LiteratureSearch } from "./literature/LiteratureSearch";
import type { Searcher } from "./literature/queries";

interface MedicalSearchModalProps {
  isOpen: boolean;
  onClose: () => void;
  apiUrl: string;
  token?: string;
  userProfile?: Searcher;
}

/** Recent studies on a topic, or on what a document says. Closing it forgets everything. */
export function MedicalSearchModal({ isOpen, onClose, apiUrl, token, userProfile }: MedicalSearchModalProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      title={t("latest_medical_advances")}
      subtitle={t("latest_medical_advances_desc")}
      icon={<BookOpenCheck size={20} aria-hidden />}
      maxWidth="5xl"
      bodyClassName="flex flex-col gap-5"
      actions={
        <div className="flex items-center gap-3 max-md:hidden">
          <Badge tone="brand" icon={Layers} className="max-lg:hidden">
            {t("medicalsearchmodal_rag_multi_fuente")}
          </Badge>
          <LanguageSelector />
        </div>
      }
    >
      <LiteratureSearch access={accessWith(token, apiUrl)} searcher={userProfile} />
    </FullScreenPage>
  );
}
