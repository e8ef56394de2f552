import { Lightbulb } from "lucide-react";
import { Fragment } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { TemplateChoice } from "./TemplateChoice";
import { TemplateFieldInput } from "./TemplateFieldInput";
import { type FieldNode, selectedOption, type TemplateNode, type TemplateValues } from "./templateLanguage";

interface TemplateDocumentProps {
  nodes: TemplateNode[];
  values: TemplateValues;
  onChange: (id: string, value: string) => void;
}

/** The report with its blanks and choices in their places. */
export function TemplateDocument({ nodes, values, onChange }: TemplateDocumentProps) {
  const { t } = useI18n();

  const input = ({ id, label }: FieldNode) => (
    <TemplateFieldInput
      key={id}
      label={label}
      value={values[id] ?? ""}
      onChange={(value) => onChange(id, value)}
    />
  );

  function draw(node: TemplateNode) {
    if (node.type === "text") return node.text;
    if (node.type === "field") return input(node);
    if (node.type === "hint") {
      return (
        <span
          title={t("notetpl_hint_not_copied")}
          className="my-0.5 inline-flex gap-1.5 rounded-sm bg-teal-soft px-2 py-1 align-middle text-xs text-teal"
        >
          <Lightbulb
            size={14}
            role="img"
            aria-label={t("notetpl_hint_not_copied")}
            className="mt-0.5 shrink-0"
          />
          {node.text}
        </span>
      );
    }
    const chosen = selectedOption(node, values);
    return (
      <>
        <TemplateChoice
          options={node.options}
          chosen={chosen}
          onChange={(place) => onChange(node.id, place)}
        />
        {chosen.parts.filter((part) => part.type === "field").map(input)}
      </>
    );
  }

  return (
    <Card dir="auto" className="p-4 text-sm leading-8 wrap-break-word whitespace-pre-wrap sm:p-6">
      {nodes.map((node, place) => (
        <Fragment key={place}>{draw(node)}</Fragment>
      ))}
    </Card>
  );
}
