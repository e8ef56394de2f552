/*
 * Holds the state of the review screen and joins its parts: which file is chosen, the search, the
 * open tab, the unsent notes and the last toast. The records themselves belong to the parent and
 * are changed only through onChange. A choice in the picker sets the key, the key finds the
 * record, and header, summary, tabs and decision bar are all drawn from that record. A decision
 * goes through useAction to setVerificationStatus, and its outcome updates the list, clears the
 * notes and raises a toast.
 */
import { ClipboardCheck, FileText, History, StickyNote } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { type Failure, failureText } from "@/session/failureText";
import { useAction } from "@/session/useAction";
import { SearchField } from "@/ui/fields/SearchField";
import { SelectField } from "@/ui/fields/SelectField";
import { Tabs } from "@/ui/Tabs";
import { setVerificationStatus } from "./api";
import { DataTab } from "./DataTab";
import { DecisionBar } from "./DecisionBar";
import { DocumentsTab } from "./DocumentsTab";
import { HistoryTab } from "./HistoryTab";
import { NotesTab } from "./NotesTab";
import { RecordSummary } from "./RecordSummary";
import { ReviewHeader } from "./ReviewHeader";
import {
  pickerChoices,
  statusOf,
  type VerificationRecord,
  verificationDoctorName,
  verificationRecordKey,
} from "./record";
import { STATUSES } from "./statuses";
import { type ReviewToast, VerificationReviewToast } from "./VerificationReviewToast";

interface ReviewProps {
  access: BackendAccess;
  /** At least one. */
  records: VerificationRecord[];
  /**
   * Takes a function from the old list to the new one, so a decision is applied to the list as it
   * is when the answer arrives.
   */
  onChange: (change: (records: VerificationRecord[]) => VerificationRecord[]) => void;
  /** Reads them again, unseen. */
  recheck: () => void;
  /**
   * Its presence also tells RecordSummary that the doctor is reading their own file.
   */
  onBack?: () => void;
  onLogout?: () => void;
}

/**
 * Given both to useAction and to failureText below, so the two work from the same pair of
 * messages.
 */
const NOT_SAVED: Failure = {
  otherwise: "verificationdetail_error_al_actualizar_el_estado_del",
  unreachable: "verificationdetail_error_de_conexion_al_actualizar_el",
};
/**
 * The type picks the colour of the toast, not whether saving worked: a rejection that was saved
 * also shows as "error".
 */
const TOAST_TYPES = { verified: "success", rejected: "error", pending: "info" } as const;

/** One file on show, the picker of the others, and the decision. */
export function Review({ access, records, onChange, recheck, onBack, onLogout }: ReviewProps) {
  const { t } = useI18n();
  // Holds a key and not a record, because a decision replaces the record object with a copy. It
  // stays undefined until someone picks.
  const [selected, setSelected] = useState<string>();
  // Narrows the choices in the picker only. The file on show stays, even when the search doesn't
  // find it.
  const [search, setSearch] = useState("");
  const [tab, setTab] = useState<"datos" | "documentos" | "notas" | "historial">("datos");
  /** By record: what was written about one doctor must not go with the decision on the next. */
  const [notes, setNotes] = useState<Record<string, string>>({});
  const [toast, setToast] = useState<ReviewToast>();

  // Falls back to the first record before any choice, and also when the chosen key has left the
  // list. The assertion relies on the list never being empty.
  const record = records.find((other) => verificationRecordKey(other) === selected) ?? records[0]!;
  const key = verificationRecordKey(record);
  // Counts for the label of the documents tab: one address given and one missing or empty reads
  // 1/2.
  const papers = [record.identity_document_url, record.professional_registration_certificate_url].filter(
    Boolean,
  );
  // Builds on the latest notes, not on those of this render, so writing for one record leaves the
  // others as they are.
  const writeNotes = (key: string, text: string) => setNotes((now) => ({ ...now, [key]: text }));

  // The arguments of decide.run in the decision bar are the record, the status and the notes.
  // Notes are trimmed first, so blanks alone count as nothing written and the default text for
  // that status is sent.
  const decide = useAction(access, setVerificationStatus, {
    failure: NOT_SAVED,
    inline: true,
    recheck,
    onFailed: (error) => setToast({ type: "error", message: failureText(error, t, NOT_SAVED) }),
    // The record comes from the call and not from the screen, since another file may have been
    // picked while the request was under way.
    onDone: (_answer, decided, status) => {
      const key = verificationRecordKey(decided);
      // Matches by key and not by object, as the list may have been read again in the meantime.
      // Only the status changes, and the other records keep their identity.
      onChange((now) =>
        now.map((other) =>
          verificationRecordKey(other) === key ? { ...other, verification_status: status } : other,
        ),
      );
      // The notes have been sent, so they must not go along with a later decision on the same
      // file. After a failure they stay, ready for another try.
      writeNotes(key, "");
      const message = t(STATUSES[status].outcome, { value: verificationDoctorName(decided, t) });
      // A new object each time, which is what lets the toast appear again for the same message.
      setToast({ type: TOAST_TYPES[status], message });
    },
  });

  return (
    <div className="flex min-h-dvh flex-col">
      <ReviewHeader
        picture="/images/telau_logo.webp"
        chip={t("verificationdetail_auditoria_oficial")}
        line={t("verificationdetail_panel_oficial_de_verificacion_colegi")}
        onBack={onBack}
        onLogout={onLogout}
        picker={
          <div className="flex items-center gap-3">
            <span aria-hidden className="shrink-0 text-xs font-semibold text-muted max-2xl:hidden">
              {t("select_doctor")}
            </span>
            <SelectField
              label={t("select_doctor")}
              labelHidden
              value={key}
              onChange={setSelected}
              options={pickerChoices(records, search, record).map((choice) => ({
                value: verificationRecordKey(choice),
                label: `${verificationDoctorName(choice, t)} (${t(STATUSES[statusOf(choice)].choice)})`,
              }))}
              className="flex-1 xl:w-96"
            />
          </div>
        }
      />
      <main className="mx-auto flex w-full max-w-7xl flex-1 flex-col gap-4 px-4 py-5 sm:px-6">
        <RecordSummary record={record} ownFile={onBack !== undefined} />
        <div className="flex flex-wrap items-center gap-2">
          <Tabs
            label={t("verification_panel")}
            value={tab}
            onChange={setTab}
            className="max-w-full"
            tabs={[
              { value: "datos", icon: ClipboardCheck, label: t("tab_data_verif") },
              { value: "documentos", icon: FileText, label: `${t("documents")} ${papers.length}/2` },
              { value: "notas", icon: StickyNote, label: t("tab_internal_notes") },
              { value: "historial", icon: History, label: t("tab_verif_history") },
            ]}
          />
          <SearchField
            label={t("verificationdetail_buscar_por_medico_n_colegiado")}
            value={search}
            onChange={setSearch}
            className="min-w-0 flex-1 basis-72"
          />
        </div>
        {tab === "datos" && (
          <DataTab record={record} notes={notes[key] ?? ""} onNotes={(text) => writeNotes(key, text)} />
        )}
        {tab === "documentos" && <DocumentsTab record={record} apiUrl={access.apiUrl} />}
        {tab === "notas" && <NotesTab record={record} />}
        {tab === "historial" && <HistoryTab record={record} />}
      </main>
      <DecisionBar
        name={verificationDoctorName(record, t)}
        busy={decide.busy}
        onBack={onBack}
        onDecide={(status) =>
          decide.run(record, status, notes[key]?.trim() || t(STATUSES[status].defaultNote))
        }
      />
      <VerificationReviewToast toast={toast} />
    </div>
  );
}
