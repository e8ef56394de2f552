/*
 * Builds the card about a doctor's practice: its place, education, languages and two outgoing
 * links. Every value is worked out before anything is drawn, so that the whole card can be left
 * out when all are empty. The website is shown as the doctor gave it and gets a scheme in its link
 * alone, while the map address first goes through `safeWebAddress`.
 */
import { Globe, GraduationCap, Languages, MapPin, MapPinned } from "lucide-react";
import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { IconLine } from "@/ui/IconLine";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { ensureScheme } from "../places/addresses";
import type { PublicDoctorListing } from "./api";
import { languageNames } from "./facts";

/** Search engines read this page, and we don't vouch for where a doctor's links lead. */
const NOT_ENDORSED = "noopener noreferrer nofollow";

export function PublicPractice({ doctor }: { doctor: PublicDoctorListing }) {
  const { t, language } = useI18n();
  const { education, website } = doctor;
  // Gives "Clinic · Street 1" with both, the one without a separator if the other is missing, and
  // "" with neither, which counts as absent below.
  const place = [doctor.clinic_name, doctor.address].filter(Boolean).join(" · ");
  const languages = languageNames(doctor.languages, language);
  const mapPage = safeWebAddress(doctor.google_maps_url);

  // A line added to the card must join this list too, or a doctor with nothing else gets no card.
  if (![place, education, languages, website, mapPage].some(Boolean)) return null;
  return (
    <TitledCard className="text-sm" title={t("pub_about")}>
      <IconLine icon={MapPin}>{place}</IconLine>
      <IconLine icon={GraduationCap}>{education}</IconLine>
      <IconLine icon={Languages}>{languages}</IconLine>
      <IconLine icon={Globe}>
        {website && (
          <ExternalLink href={ensureScheme(website)} rel={NOT_ENDORSED} dir="ltr">
            {website}
          </ExternalLink>
        )}
      </IconLine>
      <IconLine icon={MapPinned}>
        {mapPage && (
          <ExternalLink href={mapPage} rel={NOT_ENDORSED}>
            {t("gpe_see_on_google")}
          </ExternalLink>
        )}
      </IconLine>
    </TitledCard>
  );
}
