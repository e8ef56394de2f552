import { BookOpen, Dna, FlaskConical, HeartPulse, Microscope, Pill } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";

const FIELDS = [
  ["srch_badge_research", Microscope],
  ["srch_badge_treatments", HeartPulse],
  ["srch_badge_drugs", Pill],
  ["srch_badge_trials", FlaskConical],
  ["srch_badge_publications", BookOpen],
] as const;

export function EvidenceHeader() {
  const { t } = useI18n();
  return (
    <Card className="relative isolate grid items-center gap-x-8 gap-y-4 overflow-hidden p-5 sm:p-8 lg:grid-cols-[7fr_5fr]">
      <div
        aria-hidden
        className="absolute inset-y-0 end-0 -z-10 flex w-[70%] items-center justify-end bg-linear-to-l from-brand-soft to-transparent opacity-50 rtl:bg-linear-to-r"
      >
        <Dna size={320} strokeWidth={0.6} className="-me-16 shrink-0 text-brand-line max-sm:opacity-50" />
      </div>
      <div>
        <h1 className="text-3xl font-extrabold tracking-tight sm:text-4xl">
          {t("srch_title_1")} <span className="text-brand">{t("srch_title_2")}</span>
        </h1>
        <p className="mt-2 text-sm text-muted sm:text-base">
          {t("srch_sub_1")}
          <br />
          {t("srch_sub_2")}
        </p>
      </div>
      <div className="min-w-0">
        <p className="mb-1 text-xl leading-tight font-bold max-lg:hidden">
          {t("srch_global_1")}
          <br />
          {t("srch_global_2")}
        </p>
        <p className="text-xs text-muted sm:text-sm">{t("srch_global_desc")}</p>
        <div className="mt-3 flex flex-wrap gap-1.5">
          {FIELDS.map(([name, icon]) => (
            <Badge key={name} tone="brand" icon={icon}>
              {t(name)}
            </Badge>
          ))}
        </div>
      </div>
    </Card>
  );
}
