import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { shownOf } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import type { Tone } from "@/ui/display/tone";
import { LoadFailed } from "@/ui/LoadFailed";
import type { PreventiveCalendarData, PreventiveItem } from "./api";

const ChipTones: Record<string, Tone> = { green: "success", amber: "warning" };

/** What a person should have checked, and which vaccines are due. */
export function PreventivePlan({ calendar }: { calendar: Load<PreventiveCalendarData> }) {
  const { t } = useI18n();
  const shown = shownOf(calendar);
  const { screenings = [], vaccines = [], general_recommendations: advice } = shown ?? {};

  const screeningStatus = ({ status }: PreventiveItem) => {
    if (status === "al_dia") return t("preventivecalendar_al_dia");
    return t(status === "pendiente" ? "status_pending" : "preventivecalendar_recomendado");
  };

  return (
    <div className="flex flex-col gap-5">
      {shown && (
        <p className="flex flex-wrap justify-between gap-x-6 gap-y-1 rounded-lg bg-sunken px-4 py-3 text-sm">
          <span>
            {t("preventivecalendar_perfil_evaluado")}{" "}
            <strong>
              <bdi>{shown.patient_gender}</bdi>, {shown.patient_age} {t("years")}
            </strong>
          </span>
          <span className="text-muted">
            {t("preventivecalendar_pautas_actualizadas_de_medicina_preventi")}
          </span>
        </p>
      )}
      <Section title={t("preventivecalendar_revisiones_y_cribados_recomendados")}>
        {/* An empty list would say that there is nothing to have checked. */}
        {!shown && calendar.status === "failed" && <LoadFailed onRetry={calendar.reload} />}
        {screenings.map((item) => (
          <Item key={item.id} item={item} status={screeningStatus(item)} tone={ChipTones[item.status_badge]}>
            {t("doctordashboard_frecuencia")} <strong dir="auto">{item.recommended_frequency}</strong> •{" "}
            {t("preventivecalendar_edad")} <strong dir="auto">{item.target_age_group}</strong>
          </Item>
        ))}
      </Section>
      {vaccines.length > 0 && (
        <Section title={t("preventivecalendar_inmunizacion_y_vacunacion_senior")}>
          {vaccines.map((item) => (
            <Item
              key={item.id}
              item={item}
              status={t(
                item.status === "al_dia"
                  ? "preventivecalendar_al_dia"
                  : "preventivecalendar_campana_recomendada",
              )}
              tone={item.status_badge === "green" ? "success" : undefined}
            >
              {t("preventivecalendar_pauta")} <strong dir="auto">{item.recommended_frequency}</strong>
            </Item>
          ))}
        </Section>
      )}
      {advice && (
        <section className="rounded-lg border border-brand-line bg-brand-soft p-4 text-sm">
          <h3 className="font-bold">{t("preventivecalendar_notas_importantes_para_tu_salud_preventi")}</h3>
          <ul className="mt-2 list-disc space-y-1 ps-5">
            {advice.map((line) => (
              <li key={line}>
                <bdi>{line}</bdi>
              </li>
            ))}
          </ul>
        </section>
      )}
    </div>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="flex flex-col gap-3">
      <h2 className="text-lg font-bold text-balance">{title}</h2>
      {children}
    </section>
  );
}

interface ItemProps {
  item: PreventiveItem;
  status: string;
  tone?: Tone;
  children: ReactNode;
}

function Item({ item, status, tone = "info", children }: ItemProps) {
  return (
    <article className="rounded-lg border border-line p-4">
      <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-2">
        <h3 className="min-w-0 flex-1 basis-44 font-bold">
          <bdi>{item.title}</bdi>
        </h3>
        <Badge tone={tone}>{status}</Badge>
      </div>
      <p className="mt-1.5 text-sm text-muted">
        <bdi>{item.description}</bdi>
      </p>
      <p className="mt-2.5 text-sm">{children}</p>
    </article>
  );
}
