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
import { classes } from "@/ui/classes";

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
          <button
            type="button"
            onClick={() => onChange("all")}
            className="min-h-11 px-1 text-sm font-semibold text-brand"
          >
            {t("documentanalyzer_ver_todos")}
          </button>
        )}
      </div>
      <div className="-mx-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] lg:mx-0 lg:px-0 @min-[76rem]/library:grid @min-[76rem]/library:grid-cols-2">
        {kinds.map(({ key, label, formats, icon: Icon }) => {
          const chosen = key === value;
          return (
            <button
              key={key}
              type="button"
              aria-pressed={chosen}
              onClick={() => onChange(chosen ? "all" : key)}
              className={classes(
                "flex min-h-14 shrink-0 items-center gap-2.5 rounded-md border px-3 py-2 text-start transition-colors",
                "lg:grow lg:flex-col lg:items-start lg:gap-1.5 lg:py-3",
                chosen ? "border-brand bg-brand-soft text-brand" : "border-line hover:bg-sunken/60",
              )}
            >
              <Icon size={20} aria-hidden className={classes("shrink-0", !chosen && "text-muted")} />
              <span>
                <span className="block text-sm font-semibold">{t(label)}</span>
                <span className="block text-xs text-muted">{labelText(t, formats)}</span>
              </span>
            </button>
          );
        })}
      </div>
    </Card>
  );
}
