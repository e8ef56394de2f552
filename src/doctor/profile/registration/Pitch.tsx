import { useI18n } from "@/i18n/useI18n";

/** What TELAU is for a doctor, in two sentences. `highlight` colours their heart. */
export function Pitch({ highlight }: { highlight: string }) {
  const { t } = useI18n();
  return (
    <div>
      <p className="text-xl font-bold tracking-tight">
        {t("step1personal_la")} <span className={highlight}>{t("artificial_intelligence")}</span>{" "}
        {t("step1personal_que_acompana_tu_practica_medica")}
      </p>
      <p className="mt-2 text-sm opacity-80">{t("save_time_make_better_decisions")}</p>
    </div>
  );
}
