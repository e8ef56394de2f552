/*
 * Shows the two documents a doctor has to supply, each as a tile with its state and either a link
 * to open it or a warning that it is missing. A constant table names the record's field and the
 * texts for each document, and the component renders every entry with the same markup.
 */
import { ArrowUpRight, FileBadge, IdCard } from "lucide-react";
import { absoluteMediaUrl } from "@/doctor/profile/professionalProfile";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { ButtonLink } from "@/ui/ButtonLink";
import { IconTile } from "@/ui/IconTile";
import { Notice } from "@/ui/Notice";
import { TitledCard } from "@/ui/TitledCard";
import type { VerificationRecord } from "./record";

/**
 * Each entry pairs a field of the record with the texts for both states: chip, present and link
 * are used when there is an address, absent and warning when there is none. "as const" keeps the
 * field names and text keys as literal types, without which record[field] and t(title) would see
 * plain strings. A third entry would also need the badge in the card's heading changed, as its
 * text is fixed.
 */
const DOCUMENTS = [
  {
    field: "identity_document_url",
    icon: IdCard,
    title: "verificationdetail_documento_de_identidad_dni_nie",
    chip: "verificationdetail_documento_cargado",
    present: "verificationdetail_dni_oficial_acreditacion_pdf",
    absent: "verificationdetail_el_medico_aun_no_ha",
    link: "verificationdetail_inspeccionar_documento",
    warning: "verificationdetail_se_requiere_subir_este_documento",
  },
  {
    field: "professional_registration_certificate_url",
    icon: FileBadge,
    title: "verificationdetail_certificado_oficial_de_colegiacion_m",
    chip: "verificationdetail_certificado_cargado",
    present: "verificationdetail_certificado_colegio_oficial_medicos_",
    absent: "verificationdetail_pendiente_de_adjuntar_certificado_de",
    link: "verificationdetail_inspeccionar_certificado",
    warning: "verificationdetail_pendiente_de_presentacion_por_el",
  },
] as const;

/**
 * apiUrl is needed only to resolve the stored addresses, which absoluteMediaUrl receives together
 * with it.
 */
export function DocumentsTab({ record, apiUrl }: { record: VerificationRecord; apiUrl: string }) {
  const { t } = useI18n();
  return (
    <TitledCard
      title={t("verificationdetail_expediente_documental_aportado")}
      subtitle={t("verificationdetail_inspeccion_de_titulos_oficiales_acre")}
      end={<Badge tone="brand">{t("verificationdetail_2_documentos_requeridos")}</Badge>}
    >
      <ul className="grid grid-cols-1 gap-4 lg:grid-cols-2">
        {DOCUMENTS.map(({ field, icon, title, chip, present, absent, link, warning }) => {
          // This one result decides the badge, the sentence and the choice between link and
          // warning, so the parts of a tile can't contradict each other. Testing the raw field in
          // one of them would break that where the field and the resolved address differ.
          const address = absoluteMediaUrl(record[field], apiUrl);
          return (
            <li key={field} className="flex flex-col gap-3 rounded-lg border border-line bg-canvas p-4">
              <div className="flex flex-wrap items-center justify-between gap-2">
                <IconTile icon={icon} />
                <Badge tone={address ? "success" : "warning"}>
                  {t(address ? chip : "verificationdetail_pendiente_de_carga")}
                </Badge>
              </div>
              <div className="flex-1">
                <h3 className="text-sm font-bold">{t(title)}</h3>
                <p className="mt-1 text-xs wrap-anywhere text-muted">{t(address ? present : absent)}</p>
              </div>
              {address ? (
                <ButtonLink href={address}>
                  {t(link)}
                  <ArrowUpRight size={16} aria-hidden className="shrink-0 rtl:-scale-x-100" />
                </ButtonLink>
              ) : (
                <Notice tone="warning">{t(warning)}</Notice>
              )}
            </li>
          );
        })}
      </ul>
    </TitledCard>
  );
}
