import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { SoapNoteResult } from "./api";

/** The note for the clinical record in its four parts. */
export function SoapNoteView({ result: { soap_note, suggested_icd10 = [] } }: { result: SoapNoteResult }) {
  const { t } = useI18n();
  return (
    <div className="space-y-6">
      <NotePart title={t("scribesoapmodal_s_subjetivo_anamnesis_motivo")} text={soap_note.subjective} />
      <NotePart title={t("scribesoapmodal_o_objetivo_exploracion_constantes")} text={soap_note.objective} />
      <NotePart title={t("scribesoapmodal_a_apreciacion_juicio_diagnostico")} text={soap_note.assessment}>
        {suggested_icd10.length > 0 && (
          <ul className="mt-3 flex flex-wrap gap-2">
            {suggested_icd10.map(({ code, description }, place) => (
              // By place: of two equal keys, one would stay behind when the next note comes.
              <li key={place} dir="auto" className="flex max-w-full">
                <Badge tone="brand">{[code, description].filter(Boolean).join(": ")}</Badge>
              </li>
            ))}
          </ul>
        )}
      </NotePart>
      <NotePart title={t("scribesoapmodal_p_plan_terapeutico_recomendaciones")} text={soap_note.plan} />
    </div>
  );
}

function NotePart({ title, text, children }: { title: string; text?: string; children?: ReactNode }) {
  return (
    <section className="border-s-4 border-brand ps-4">
      <h3 className="text-sm font-bold text-brand">{title}</h3>
      <p dir="auto" className="mt-1.5 max-w-[68ch] text-base wrap-break-word whitespace-pre-line">
        {text}
      </p>
      {children}
    </section>
  );
}
