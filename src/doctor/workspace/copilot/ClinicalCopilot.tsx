import { FileText, X } from "lucide-react";
import { type ComponentProps, memo, useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { FilePicker } from "@/ui/fields/FilePicker";
import { MessageComposer } from "@/ui/fields/MessageComposer";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";
import { Spinner } from "@/ui/Spinner";
import { bubbleLook } from "@/ui/text/bubble";
import { type GrowingText, useGrowingText } from "@/ui/text/growingText";
import { Markdown } from "@/ui/text/Markdown";
import { useFollowEnd } from "@/ui/text/useFollowEnd";
import type { DoctorPatient } from "../api";
import { CopilotAnswer } from "./CopilotAnswer";
import type { CopilotReference } from "./references";
import type { Copilot, CopilotMessage } from "./useCopilot";

const QuickQuestions = ["summary", "altered", "interactions", "evidence"] as const;

interface ClinicalCopilotProps {
  patient?: DoctorPatient;
  copilot: Copilot;
  onClose: () => void;
  /** Keep it the same from one drawing to the next: answers are drawn anew with it. */
  onReference: (reference: CopilotReference) => void;
}

/** The AI that answers the doctor's questions from the selected patient's record. */
export function ClinicalCopilot({ patient, copilot, onClose, onReference }: ClinicalCopilotProps) {
  const { t } = useI18n();
  const { messages, waiting, answer } = copilot;
  const name = patient?.full_name || t("default_patient_name");
  const picker = useRef<HTMLInputElement>(null);
  const scroller = useFollowEnd(messages.findLast(({ role }) => role === "user"));

  return (
    <>
      <header className="flex min-h-16 items-center gap-3 border-b border-line px-4 py-2">
        <SafeImage sources={["/images/telau_emblem.png"]} alt="" className="size-9 object-contain" />
        <div className="min-w-0 flex-1">
          <h1 className="text-base leading-tight font-bold">{t("clinical_copilot_ai")}</h1>
          {/* Here the record isn't beside it to say whom the conversation is about. */}
          {patient && <p className="truncate text-sm font-semibold text-brand xl:hidden">{name}</p>}
          <p className="truncate text-xs text-muted">{t("copilot_support_desc")}</p>
        </div>
        <IconButton
          icon={X}
          label={t("doctordashboard_cerrar_copiloto")}
          onClick={onClose}
          className="-me-2 xl:hidden"
        />
      </header>
      <div ref={scroller} className="min-h-0 flex-1 overflow-y-auto overscroll-contain scroll-smooth">
        <div role="log" aria-busy={waiting} className="mx-auto flex max-w-3xl flex-col gap-4 px-4 pt-5 pb-14">
          {patient ? (
            <>
              <Answer
                words={t("doctordashboard_hola_doctor_soy_su_copiloto", { full_name: name })}
                onReference={onReference}
              />
              {messages.map((message, place) =>
                message.role === "user" ? (
                  <Question key={place} message={message} />
                ) : (
                  <Answer
                    key={place}
                    words={message.content}
                    isError={message.isError}
                    onReference={onReference}
                  />
                ),
              )}
              {answer && <GrowingAnswer answer={answer} onReference={onReference} />}
              {messages.length === 0 && (
                <div className="flex flex-wrap gap-2">
                  {QuickQuestions.map((key) => (
                    <button
                      key={key}
                      type="button"
                      onClick={() => copilot.ask(t(`dd38_qa_${key}_q`))}
                      className="min-h-11 rounded-full border border-brand-line bg-surface px-4 text-start text-sm font-semibold text-brand transition-colors hover:bg-brand-soft"
                    >
                      {t(`dd38_qa_${key}`)}
                    </button>
                  ))}
                </div>
              )}
              {waiting && (
                <p className="flex items-center gap-2.5 text-sm text-muted">
                  <Spinner className="text-brand" />
                  {t("analyzing_history")}
                </p>
              )}
            </>
          ) : (
            <p className="py-20 text-center text-sm text-muted">{t("waiting_for_record")}</p>
          )}
        </div>
      </div>
      <div className="mx-auto w-full max-w-3xl px-3 pt-1 pb-[max(0.75rem,env(safe-area-inset-bottom))]">
        <FilePicker ref={picker} onPick={copilot.addAttachments} />
        <MessageComposer
          // What is still being dictated about one patient isn't written under the next.
          key={patient?.user_id}
          text={copilot.input}
          onText={copilot.setInput}
          files={copilot.attachments.map(({ id, file }) => ({
            id,
            name: file.name,
            picture: <FilePicture file={file} className="size-8 rounded-sm" />,
          }))}
          onPasteFiles={copilot.addAttachments}
          onRemoveFile={copilot.removeAttachment}
          onClearFiles={copilot.clearAttachments}
          onAttach={waiting ? undefined : () => picker.current?.click()}
          onSend={() => copilot.ask()}
          busy={waiting}
          disabled={!patient}
          labels={{
            text: t("ask_about_history"),
            attach: t("doctordashboard_adjuntar_cualquier_archivo_clinico_p"),
            removeFile: t("doctordashboard_descartar_adjunto"),
            dictate: t("doctordashboard_dictado_por_voz"),
            stopDictating: t("doctordashboard_dictado_por_voz"),
            send: t("patientchat_enviar_mensaje"),
          }}
        />
      </div>
    </>
  );
}

const Question = memo(function Question({ message }: { message: CopilotMessage }) {
  return (
    <div className="flex max-w-[90%] flex-col items-end gap-2 self-end">
      {message.attachments?.map(({ id, file }) => (
        <span
          key={id}
          className="flex max-w-full items-center gap-2 rounded-md border border-line bg-surface px-3 py-2 text-sm font-medium"
        >
          <FilePicture file={file} className="size-10 rounded-sm" />
          <span className="truncate">{file.name}</span>
        </span>
      ))}
      <Markdown text={message.content} className={`${bubbleLook("own")} max-w-full text-sm`} />
    </div>
  );
});

interface AnswerProps extends ComponentProps<typeof CopilotAnswer> {
  isError?: boolean;
}

const Answer = memo(function Answer({ isError = false, ...answer }: AnswerProps) {
  return (
    <div className={classes(bubbleLook(isError ? "failure" : "other"), "w-full text-sm")}>
      <CopilotAnswer {...answer} />
    </div>
  );
});

function GrowingAnswer({ answer, onReference }: { answer: GrowingText } & Pick<AnswerProps, "onReference">) {
  const words = useGrowingText(answer, "");
  return words && <Answer words={words} growing onReference={onReference} />;
}

/** A picture as it is, any other file as the sign of a document. */
function FilePicture({ file, className }: { file: File; className: string }) {
  const address = useObjectAddress(file.type.startsWith("image/") ? file : undefined);
  return (
    <SafeImage
      sources={[address]}
      alt=""
      className={classes("shrink-0 object-cover", className)}
      fallback={<FileText size={18} aria-hidden className="shrink-0 text-brand" />}
    />
  );
}
