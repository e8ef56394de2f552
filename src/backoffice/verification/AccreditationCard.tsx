/*
 * Shows a doctor's professional credentials as a grid of tiles, each with a label, a value, a
 * caption and an icon. The component first turns the record into a list of tiles, choosing a
 * fallback text where a value is missing, and then renders them all with the same markup.
 */
import { MapPin } from "lucide-react";
import type { ReactNode } from "react";
import { safeWebAddress } from "@/core/addresses";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { classes } from "@/ui/classes";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { licenceOf, registrationOf, type VerificationRecord } from "./record";
import { STATUSES } from "./statuses";

/**
 * The label is also the React key, so no two tiles may share one. The value is a node rather than
 * a string because the map tile holds a link.
 */
interface Tile {
  label: TextKey;
  value: ReactNode;
  caption: TextKey;
  /** A check mark without one. */
  mark?: Pick<typeof STATUSES.pending, "icon" | "ink">;
}

export function AccreditationCard({ record }: { record: VerificationRecord }) {
  const { t } = useI18n();
  // The link is built from the result of safeWebAddress and not from the raw field. When that
  // gives nothing, the tile shows the "not provided" text instead of a link.
  const mapPage = safeWebAddress(record.google_maps_url);
  // Zero years counts as no answer: 0 and undefined both lead to the "not specified" text, while
  // 12 is passed to the translation as its years parameter.
  const years = record.years_of_experience;
  // The registration tile has three cases. With a registration number it shows that number, and
  // its undefined mark makes the destructuring below take STATUSES.verified. Without one it shows
  // the licence number, or the "not provided" text if that is missing too, and in both cases
  // carries the pending mark.
  const tiles: Tile[] = [
    {
      label: "verificationdetail_especialidad_principal",
      value: record.specialty || t("doctoronboarding_medicina_general"),
      caption: "verificationdetail_titulo_de_especialista_en_ciencias",
    },
    {
      label: "verificationdetail_licencia_medica_estatal",
      value: licenceOf(record) || t("verificationdetail_no_registrado"),
      caption: "verificationdetail_registro_publico_estatal_de_profesio",
    },
    {
      label: "verificationdetail_numero_de_colegiado",
      value: registrationOf(record) || licenceOf(record) || t("verificationdetail_no_aportado"),
      caption: "verificationdetail_censo_colegial_del_cgcom",
      mark: registrationOf(record) ? undefined : STATUSES.pending,
    },
    {
      label: "verificationdetail_colegio_profesional",
      value: record.professional_college || t("not_specified"),
      caption: "verificationdetail_sede_colegial_activa",
    },
    {
      label: "gpe_link_verifier",
      value: mapPage ? (
        <ExternalLink href={mapPage}>{t("gpe_see_on_google")}</ExternalLink>
      ) : (
        t("verificationdetail_no_aportado")
      ),
      caption: "gpe_link_verifier_hint",
      mark: { icon: MapPin, ink: "text-brand" },
    },
    {
      label: "verificationdetail_experiencia_acreditada",
      value: years ? t("verification_years_practice", { years }) : t("not_specified"),
      caption: "verificationdetail_actividad_asistencial_continuada",
    },
    {
      label: "verificationdetail_centro_de_adscripcion",
      value: record.address || t("not_specified"),
      caption: "verificationdetail_instalacion_sanitaria_homologada",
    },
  ];

  return (
    <TitledCard
      title={t("verificationdetail_acreditacion_medica_y_colegiatura")}
      subtitle={t("verificationdetail_comprobacion_en_el_censo_del")}
      end={<Badge tone="brand">{t("verificationdetail_censo_oficial")}</Badge>}
    >
      <ul className="grid grid-cols-1 gap-3 sm:grid-cols-[repeat(auto-fit,minmax(max(13rem,40%),1fr))]">
        {tiles.map(({ label, value, caption, mark: { icon: Mark, ink } = STATUSES.verified }) => (
          <li key={label} className="flex gap-2 rounded-lg border border-line bg-canvas p-3.5">
            <div className="min-w-0 flex-1 text-xs text-muted">
              <p>{t(label)}</p>
              <p className="my-0.5 text-sm font-semibold text-ink">
                <bdi>{value}</bdi>
              </p>
              <p>{t(caption)}</p>
            </div>
            <Mark size={18} aria-hidden className={classes("shrink-0", ink)} />
          </li>
        ))}
      </ul>
    </TitledCard>
  );
}
