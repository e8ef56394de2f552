import { Check, Copy, Share2 } from "lucide-react";
import { shareByWhatsApp } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { StepNumber } from "@/ui/StepNumber";
import { useCopy } from "@/ui/text/useCopy";

const COPIED_FOR = 2500;

interface DoctorQuestionsProps {
  questions: string[];
  filename: string | undefined;
}

/** Questions to take along to the doctor. */
export function DoctorQuestions({ questions, filename }: DoctorQuestionsProps) {
  const { t } = useI18n();
  const { copied, copyOrTell } = useCopy(COPIED_FOR);
  const values = {
    filename,
    questions: questions.map((question, place) => `${place + 1}. ${question}`).join("\n"),
  };

  return (
    <>
      <ol className="space-y-3">
        {questions.map((question, place) => (
          <li key={place} className="flex items-start gap-3">
            <StepNumber number={place + 1} />
            <span dir="auto" className="min-w-0 pt-0.5 text-base">
              {question}
            </span>
          </li>
        ))}
      </ol>
      <div className="mt-5 flex flex-col gap-3 sm:flex-row">
        <Button
          variant="secondary"
          icon={copied ? Check : Copy}
          onClick={() => copyOrTell(t("docanalyzer_questions_clipboard", values))}
        >
          {t(copied ? "documentanalyzer_copiadas_al_portapapeles" : "documentanalyzer_copiar_preguntas")}
        </Button>
        <Button
          variant="secondary"
          icon={Share2}
          onClick={() => shareByWhatsApp(t("docanalyzer_questions_wa", values))}
        >
          {t("documentanalyzer_compartir_por_whatsapp")}
        </Button>
      </div>
    </>
  );
}
