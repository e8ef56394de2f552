import {
  BriefcaseMedical,
  GraduationCap,
  Languages,
  Mail,
  MapPinned,
  Phone,
  ShieldPlus,
  Stethoscope,
} from "lucide-react";
import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import type { DoctorListing } from "@/listing/doctorListing";
import { IconLine } from "@/ui/IconLine";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { languageNames, specialtiesOf } from "./facts";

/** A doctor's background and contact data. */
export function AboutDoctor({ doctor }: { doctor: DoctorListing }) {
  const { t, language } = useI18n();
  const { years_experience: years, phone, email, google_maps_url } = doctor;
  const specialties = specialtiesOf(doctor, language, t);
  const mapPage = safeWebAddress(google_maps_url);
  const hasContact = [doctor.clinic_name, doctor.address, phone, email, doctor.website, google_maps_url].some(
    Boolean,
  );

  return (
    <TitledCard className="text-sm" title={`${t("detail_about_prefix")} ${doctor.full_name ?? ""}`}>
      <IconLine icon={Stethoscope}>
        {specialties ? `${t("detail_specialist_in")} ${specialties}` : t("detail_specialty_unset")}
      </IconLine>
      <IconLine icon={BriefcaseMedical}>
        {years !== undefined && `${years} ${t("detail_years_suffix")}`}
      </IconLine>
      <IconLine icon={GraduationCap}>{doctor.education}</IconLine>
      <IconLine icon={Languages}>{languageNames(doctor.languages, language) || "—"}</IconLine>
      <IconLine icon={ShieldPlus}>{doctor.insurance_companies?.map(({ name }) => name).join(", ")}</IconLine>
      <IconLine icon={Phone}>{phone && <span dir="ltr">{phone}</span>}</IconLine>
      <IconLine icon={Mail}>{email}</IconLine>
      <IconLine icon={MapPinned}>
        {mapPage && <ExternalLink href={mapPage}>{t("gpe_see_on_google")}</ExternalLink>}
      </IconLine>
      {!hasContact && <p className="text-muted">{t("detail_no_contact")}</p>}
    </TitledCard>
  );
}
