/*
 * Renders two fixed entries from the record alone: one about the opening of the file with its date
 * and licence, one about its present status. Nothing is stored or sent from here. The status is
 * read in two ways, normalised for colour and sentence, and raw for the text of the badge.
 */
import { formatDocDate } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { TitledCard } from "@/ui/TitledCard";
import { licenceOf, statusOf, type VerificationRecord } from "./record";
import { STATUSES } from "./statuses";

const entry = "flex flex-col gap-2 rounded-lg border border-line bg-canvas p-4 text-sm";
const heading = "flex flex-wrap items-center justify-between gap-2";

/** Two entries made of the file itself. The notes sent with a decision are the backend's, and don't come back. */
export function NotesTab({ record }: { record: VerificationRecord }) {
  const { t, locale } = useI18n();
  // The normalised status is one of the three keys of STATUSES, so the lookup of the tone can't
  // miss. The badge prints the raw field instead: a stored "approved" reads APPROVED, but with the
  // pending tone and the sentence for files not verified. A missing or empty field reads PENDING.
  const status = statusOf(record);
  return (
    <TitledCard
      title={t("verificationdetail_notas_del_expediente_colegial")}
      subtitle={t("verificationdetail_registro_confidencial_de_observacion")}
    >
      <article className={entry}>
        <header className={heading}>
          <h3 className="font-bold">{t("verificationdetail_auditor_oficial_cgcom")}</h3>
          <span className="text-xs text-muted">
            {formatDocDate(record.created_at, locale) || t("verificationdetail_hoy")}
          </span>
        </header>
        <p>
          {t("verificationdetail_expediente_iniciado_en_la_plataforma")}{" "}
          <bdi className="font-mono font-bold">
            {licenceOf(record) || t("verificationdetail_no_registrado")}
          </bdi>
          {t("verificationdetail_datos_personales_cotejados_con_el")}
        </p>
      </article>
      <article className={entry}>
        <header className={heading}>
          <h3 className="font-bold">{t("verificationdetail_resolucion_de_estado_actual")}</h3>
          <Badge tone={STATUSES[status].tone}>
            {(record.verification_status || "pending").toUpperCase()}
          </Badge>
        </header>
        <p>
          {t(
            status === "verified"
              ? "verificationdetail_el_facultativo_cuenta_con_acreditaci"
              : "verificationdetail_el_expediente_se_encuentra_bajo",
          )}
        </p>
      </article>
    </TitledCard>
  );
}
