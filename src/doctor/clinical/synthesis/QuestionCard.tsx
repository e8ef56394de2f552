import { Search } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { TextArea } from "@/ui/fields/TextArea";
import { TitledCard } from "@/ui/TitledCard";
import { useLeftQuestion } from "../literature/useLeftQuestion";
import { DictationButton } from "./DictationButton";
import { ModeChoice } from "./ModeChoice";
import { useLiveDictation } from "./useLiveDictation";
import type { Synthesis } from "./useSynthesis";

const LONGEST_TYPED = 1000;

export function QuestionCard({ apiUrl, mode, chooseMode, ask, busy }: Synthesis & { apiUrl: string }) {
  const { t } = useI18n();
  const [question, setQuestion] = useState(useLeftQuestion());
  const dictation = useLiveDictation(apiUrl, setQuestion);

  return (
    <TitledCard
      icon={Search}
      title={t("srch_query_title")}
      subtitle={t("srch_query_desc")}
      end={
        <Badge tone="brand" className="self-start">
          {t("srch_badge_main")}
        </Badge>
      }
    >
      <form
        onSubmit={(event) => {
          event.preventDefault();
          ask(question);
        }}
        className="flex flex-col gap-4"
      >
        <TextArea
          label={t("srch_query_title")}
          labelHidden
          rows={2}
          maxLength={LONGEST_TYPED}
          placeholder={t("srch_placeholder")}
          readOnly={dictation.listening}
          value={question}
          onChange={setQuestion}
          className={classes(dictation.listening && "[&_textarea]:border-danger [&_textarea]:bg-danger-soft")}
        />
        <div className="flex flex-wrap items-start justify-end gap-x-3">
          <DictationButton {...dictation} disabled={busy} />
          <p dir="ltr" className="text-xs text-muted tabular-nums">
            {question.length}/{LONGEST_TYPED}
          </p>
        </div>
        <ModeChoice value={mode} onChange={chooseMode} />
        <Button type="submit" icon={Search} loading={busy} disabled={!question.trim()}>
          {t("search_action")}
        </Button>
      </form>
    </TitledCard>
  );
}
