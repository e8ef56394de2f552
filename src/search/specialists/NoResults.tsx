/*
 * Tells the patient that a search has found nothing and, unless Google's places were already
 * included, offers a link for looking further there.
 */
import { MapPinned, SearchX } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { ButtonLink } from "@/ui/ButtonLink";
import { EmptyState } from "@/ui/EmptyState";

interface NoResultsProps {
  /** Google's places were searched too: there is nothing more to find there. */
  googleMode: boolean;
  /**
   * The address that the button opens; it goes unused when `googleMode` is set.
   */
  mapsSearch: string;
}

export function NoResults({ googleMode, mapsSearch }: NoResultsProps) {
  const { t } = useI18n();
  if (googleMode) return <EmptyState icon={SearchX} title={t("esp_none_title")} text={t("esp_none_text")} />;
  return (
    <EmptyState
      icon={SearchX}
      title={t("esp_empty_title")}
      text={t("esp_empty_text")}
      action={
        <ButtonLink icon={MapPinned} href={mapsSearch}>
          {t("esp_open_google")}
        </ButtonLink>
      }
    />
  );
}
