/*
 * Arranges the data of one verification: identity, accreditation and the doctor's own description
 * in the wide column, conformity, session details and the notes field in the narrow one. The cards
 * read the same record and change nothing. The notes are the one thing edited here, and they
 * belong to the parent.
 */
import { useI18n } from "@/i18n/useI18n";
import { TextArea } from "@/ui/fields/TextArea";
import { TitledCard } from "@/ui/TitledCard";
import { AccreditationCard } from "./AccreditationCard";
import { ConformityCard } from "./ConformityCard";
import { IdentityCard } from "./IdentityCard";
import type { VerificationRecord } from "./record";

/**
 * The notes are a controlled field: each edit goes out through onNotes and shows only once the
 * parent passes the new text back. Because the parent holds them, they are not lost when this tab
 * is unmounted.
 */
interface DataTabProps {
  record: VerificationRecord;
  notes: string;
  onNotes: (notes: string) => void;
}

/**
 * The description card is left out when the text is missing or empty. The record's id is padded to
 * at least four characters: 7 becomes "0007", while 12345 stays as it is, since padStart never
 * cuts.
 */
export function DataTab({ record, notes, onNotes }: DataTabProps) {
  const { t } = useI18n();
  return (
    <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-3">
      <div className="flex flex-col gap-4 xl:col-span-2">
        <IdentityCard record={record} />
        <AccreditationCard record={record} />
        {record.professional_description && (
          <TitledCard title={t("verificationdetail_perfil_profesional_y_declaracion")}>
            <p dir="auto" className="text-sm whitespace-pre-line text-muted italic">
              "{record.professional_description}"
            </p>
          </TitledCard>
        )}
      </div>
      <div className="flex flex-col gap-4">
        <ConformityCard record={record} />
        <TitledCard title={t("verificationdetail_auditor_oficial_en_sesion")}>
          <div className="flex items-start gap-3 text-xs text-muted">
            <span
              aria-hidden
              className="grid size-11 shrink-0 place-items-center rounded-md bg-navy text-sm font-bold text-white"
            >
              VO
            </span>
            <div className="min-w-0">
              <p className="text-sm font-semibold text-ink">
                {t("verificationdetail_verificador_oficial_telau_ai")}
              </p>
              <p>{t("verificationdetail_colegio_oficial_de_medicos_de")}</p>
              <p className="wrap-anywhere">
                {t("verificationdetail_id_sesion_vo_es") + String(record.id ?? "101").padStart(4, "0")}
              </p>
            </div>
          </div>
        </TitledCard>
        <TitledCard
          title={t("verificationdetail_notas_del_dictamen")}
          subtitle={t("verificationdetail_estas_observaciones_quedaran_registr")}
        >
          <TextArea
            label={t("verificationdetail_notas_del_dictamen")}
            labelHidden
            placeholder={t("verificationdetail_escribe_aqui_observaciones_sobre_la")}
            value={notes}
            onChange={onNotes}
          />
        </TitledCard>
      </div>
    </div>
  );
}
