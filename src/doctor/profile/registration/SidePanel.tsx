import { BookOpenCheck, Brain, ListChecks, Stethoscope } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { EMBLEM } from "@/ui/Brand";
import { SafeImage } from "@/ui/SafeImage";
import { Pitch } from "./Pitch";

const LINES = [
  [Brain, "step1personal_inteligencia_que_entiende_tu_context"],
  [BookOpenCheck, "step1personal_informacion_confiable_y_basada_en"],
  [ListChecks, "step1personal_analisis_que_te_ayuda_a"],
  [Stethoscope, "step1personal_herramientas_disenadas_para_medicos_"],
] as const;

/** The third column of the first step, on wide screens only. */
export function SidePanel() {
  const { t } = useI18n();
  return (
    <div className="flex w-64 shrink-0 flex-col gap-6 rounded-xl bg-navy p-6 text-white max-xl:hidden">
      <SafeImage sources={EMBLEM} alt="" className="size-16" />
      <Pitch highlight="text-[#7df0df]" />
      <ul className="flex flex-col gap-4 text-xs">
        {LINES.map(([Icon, text]) => (
          <li key={text} className="flex items-center gap-3">
            <Icon size={20} aria-hidden className="shrink-0 text-[#7df0df]" />
            {t(text)}
          </li>
        ))}
      </ul>
    </div>
  );
}
