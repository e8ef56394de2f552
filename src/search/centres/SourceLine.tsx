import { useI18n } from "@/i18n/useI18n";
import { GoogleMapsWordmark } from "../places/GoogleMapsWordmark";

/** Where the places' data come from, and that they may be out of date. */
export function SourceLine({ fromGoogle }: { fromGoogle: boolean }) {
  const { t } = useI18n();
  return (
    <p className="text-xs text-muted">
      {fromGoogle && <GoogleMapsWordmark className="me-2" />}
      {t(fromGoogle ? "ss_source_google" : "ss_source_osm")}
    </p>
  );
}
