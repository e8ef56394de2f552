/*
 * Sums up how a doctor's file stands: a ring with a percentage, a headline for the status and a
 * short checklist. Status and percentage are both derived from the record on each render, so the
 * card keeps nothing that could go stale.
 */
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { ProgressRing } from "@/ui/Progress";
import { TitledCard } from "@/ui/TitledCard";
import { ConformityIndex, statusOf, type VerificationRecord } from "./record";
import { STATUSES } from "./statuses";

export function ConformityCard({ record }: { record: VerificationRecord }) {
  const { t } = useI18n();
  // The status picks the ring's colour and the headline from STATUSES. The paragraph below knows
  // only two cases: "verified" has its own text, and pending and rejected share the other.
  const status = statusOf(record);
  // The same number fills the ring and is printed inside it. It comes from ConformityIndex and is
  // not counted from the checklist, so changing a line there does not move the percentage.
  const value = ConformityIndex(record);
  // Only the certificate is read from the file: the other lines are the protocol's fixed wording.
  const checklist: [line: TextKey, ok: boolean][] = [
    ["verificationdetail_identidad_acreditada", true],
    ["verificationdetail_licencia_medica_activa", true],
    ["step1personal_certificado_de_colegiacion", Boolean(record.professional_registration_certificate_url)],
    ["verificationdetail_canal_seguro_2fa", true],
  ];

  return (
    <TitledCard
      title={t("verificationdetail_indice_de_conformidad")}
      end={<Badge tone="brand">{t("verificationdetail_algoritmo_telau")}</Badge>}
    >
      <ProgressRing percent={value} tone={STATUSES[status].tone} className="mx-auto size-36">
        <p className="text-2xl font-bold">{value}%</p>
        <p className="text-xs text-muted">{t("verificationdetail_conforme")}</p>
      </ProgressRing>
      <div className="text-center">
        <p className="text-sm font-bold">{t(STATUSES[status].headline)}</p>
        <p className="mt-1 text-xs text-muted">
          {t(
            status === "verified"
              ? "verificationdetail_el_expediente_cumple_el_100"
              : "verificationdetail_revisa_los_documentos_adjuntos_antes",
          )}
        </p>
      </div>
      <ul className="flex flex-col gap-2.5 border-t border-line pt-4 text-sm">
        {checklist.map(([line, ok]) => {
          // A line borrows the look of a status: ok gives the tone and icon of verified, otherwise
          // those of pending. An empty certificate address counts as missing.
          const { tone, icon } = ok ? STATUSES.verified : STATUSES.pending;
          return (
            <li key={line} className="flex items-center justify-between gap-3">
              <span className="min-w-0">{t(line)}</span>
              <Badge tone={tone} icon={icon} className="shrink-0">
                {ok ? "OK" : t("verificationdetail_revisar")}
              </Badge>
            </li>
          );
        })}
      </ul>
    </TitledCard>
  );
}
