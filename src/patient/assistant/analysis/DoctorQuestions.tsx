import { Check, Copy, Share2 } from "lucide-react";
import { useEffect, useState } from "react";
import { shareByWhatsApp } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { copyText } from "@/ui/text/copyText";

const COPIED_FOR = 2500;

interface DoctorQuestionsProps {
  questions: string[];
  filename: string | undefined;
}

/** Questions to take along to the doctor. */
export function DoctorQuestions({ questions, filename }: DoctorQuestionsProps) {
  const { t } = useI18n();
  const [copied, setCopied] = useState(false);
  const values = {
    filename,
    questions: questions.map((question, place) => `${place + 1}. ${question}`).join("\n"),
  };

  useEffect(() => {
    if (!copied) return;
    const timer = window.setTimeout(() => setCopied(false), COPIED_FOR);
    return () => window.clearTimeout(timer);
  }, [copied]);

  return (
    <>
      <ol className="space-y-3">
        {questions.map((question, place) => (
          <li key={place} className="flex items-start gap-3">
            <span className="flex size-7 shrink-0 items-center justify-center rounded-full bg-brand-soft text-xs font-bold text-brand">
              {place + 1}
            </span>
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
          onClick={async () => setCopied(await copyText(t("docanalyzer_questions_clipboard", values)))}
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
