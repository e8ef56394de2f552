import { Sparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { EmptyState } from "@/ui/EmptyState";
import { FullScreenPage } from "@/ui/FullScreenPage";

interface NotYetBuiltProps {
  isOpen: boolean;
  onClose: () => void;
  titleKey: string;
}

/** Stands in for a sheet of the home that is still to come. */
export function NotYetBuilt({ isOpen, onClose, titleKey }: NotYetBuiltProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title={t(titleKey)}>
      <EmptyState icon={Sparkles} title={t("coming_soon_title")} text={t("coming_soon_text")} />
    </FullScreenPage>
  );
}
