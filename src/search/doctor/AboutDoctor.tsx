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
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { Fact } from "../frame/Fact";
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
      <Fact icon={Stethoscope}>
        {specialties ? `${t("detail_specialist_in")} ${specialties}` : t("detail_specialty_unset")}
      </Fact>
      <Fact icon={BriefcaseMedical}>{years !== undefined && `${years} ${t("detail_years_suffix")}`}</Fact>
      <Fact icon={GraduationCap}>{doctor.education}</Fact>
      <Fact icon={Languages}>{languageNames(doctor.languages, language) || "—"}</Fact>
      <Fact icon={ShieldPlus}>{doctor.insurance_companies?.map(({ name }) => name).join(", ")}</Fact>
      <Fact icon={Phone}>{phone && <span dir="ltr">{phone}</span>}</Fact>
      <Fact icon={Mail}>{email}</Fact>
      <Fact icon={MapPinned}>
        {mapPage && <ExternalLink href={mapPage}>{t("gpe_see_on_google")}</ExternalLink>}
      </Fact>
      {!hasContact && <p className="text-muted">{t("detail_no_contact")}</p>}
    </TitledCard>
  );
}
