import {
  Accessibility,
  Bone,
  FlaskConical,
  FolderOpen,
  type LucideIcon,
  Pill,
  ScrollText,
} from "lucide-react";
import { type Label, labelText, type TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { ChoiceTile } from "@/ui/fields/ChoiceTile";
import { LinkButton } from "@/ui/LinkButton";

interface Kind {
  key: string;
  label: TextKey;
  /** What such documents usually come as. */
  formats: Label;
  icon: LucideIcon;
}

const kinds: Kind[] = [
  { key: "informe", label: "reports", formats: { literal: "PDF" }, icon: ScrollText },
  { key: "radiografia", label: "x_rays", formats: { literal: "JPG, PNG" }, icon: Bone },
  { key: "receta", label: "prescriptions", formats: "documentanalyzer_pdf_foto", icon: Pill },
  { key: "analitica", label: "analytics", formats: { literal: "PDF" }, icon: FlaskConical },
  { key: "incapacidad", label: "disabilities", formats: "documentanalyzer_pdf_foto", icon: Accessibility },
  { key: "otro", label: "documentanalyzer_otros", formats: { literal: "PDF, JPG, PNG" }, icon: FolderOpen },
];

interface DocumentKindsProps {
  /** The kind that the list is limited to, or "all". */
  value: string;
  onChange: (kind: string) => void;
}

export function DocumentKinds({ value, onChange }: DocumentKindsProps) {
  const { t } = useI18n();
  return (
    <Card className="min-w-0 p-4 pt-2 lg:p-5 lg:pt-3">
      <div className="mb-1 flex min-h-11 items-center justify-between gap-3">
        <h2 className="text-lg leading-snug font-bold">{t("documentanalyzer_tipos_de_documentos")}</h2>
        {value !== "all" && (
          <LinkButton onClick={() => onChange("all")}>{t("documentanalyzer_ver_todos")}</LinkButton>
        )}
      </div>
      <div className="-mx-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] lg:mx-0 lg:px-0 @min-[76rem]/library:grid @min-[76rem]/library:grid-cols-2">
        {kinds.map(({ key, label, formats, icon }) => {
          const chosen = key === value;
          return (
            <ChoiceTile
              key={key}
              icon={icon}
              title={t(label)}
              text={labelText(t, formats)}
              pressed={chosen}
              onClick={() => onChange(chosen ? "all" : key)}
              className="lg:grow lg:flex-col"
            />
          );
        })}
      </div>
    </Card>
  );
}
