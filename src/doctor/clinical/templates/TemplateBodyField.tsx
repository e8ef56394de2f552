import { useRef } from "react";
import { flushSync } from "react-dom";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { TextArea } from "@/ui/fields/TextArea";
import { parseTemplate } from "./templateLanguage";

/** The text of a template, with buttons that write its constructs. */
export function TemplateBodyField({ value, onChange }: { value: string; onChange: (body: string) => void }) {
  const { t } = useI18n();
  const area = useRef<HTMLTextAreaElement>(null);
  const blanks = parseTemplate(value).filter(({ type }) => type === "field" || type === "choice").length;

  /** Wraps what is selected, else a placeholder, and leaves it selected for typing over. */
  function insertSyntax(opening: string, closing: string, placeholder: string) {
    const box = area.current!;
    const { selectionStart: start, selectionEnd: end } = box;
    const inner = value.slice(start, end) || placeholder;
    flushSync(() => onChange(value.slice(0, start) + opening + inner + closing + value.slice(end)));
    box.focus();
    box.setSelectionRange(start + opening.length, start + opening.length + inner.length);
  }

  const constructs: [label: string, syntax: Parameters<typeof insertSyntax>][] = [
    [`{${t("notetpl_ins_choice")}}`, ["{", "|opción 2}", "opción 1"]],
    [`[${t("notetpl_ins_field")}]`, ["[", "]", t("notetpl_field_placeholder")]],
    [`((${t("notetpl_ins_hint")}))`, ["((", "))", t("notetpl_hint_placeholder")]],
  ];

  return (
    <div className="flex flex-col gap-3 [&_textarea]:font-mono">
      <div className="flex flex-wrap items-center gap-2">
        {constructs.map(([label, syntax]) => (
          <Button key={label} size="sm" variant="soft" onClick={() => insertSyntax(...syntax)}>
            {label}
          </Button>
        ))}
        <p className="ms-auto text-sm text-muted">
          {t("notetpl_field_count")}: {blanks}
        </p>
      </div>
      <TextArea
        ref={area}
        required
        rows={14}
        dir="auto"
        label={t("notetpl_tab")}
        labelHidden
        hint={t("notetpl_syntax_help")}
        value={value}
        onChange={onChange}
      />
    </div>
  );
}
