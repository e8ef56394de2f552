import { useEffect, useEffectEvent, useState } from "react";
import type { RecordId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import {
  assessFallRisk,
  type CardioRisk,
  calculateCardioRisk,
  calculateEgfr,
  calculateLdlGap,
  type FallRisk,
  type Filtration,
  type LdlGap,
  loadAutoFill,
} from "./api";
import { BarthelItems, barthelScore } from "./barthel";
import {
  applyAutoFill,
  type CardioInputs,
  type Inputs,
  type KidneyInputs,
  kidneyValuesOf,
  numberOf,
  riskFactorsOf,
} from "./inputs";
import { useStopwatch } from "./useStopwatch";

export type Calculators = ReturnType<typeof useCalculators>;

const CALCULATION = { failure: "creport_error", repeat: "replace" } as const;

/** The values of one patient and what the backend makes of them. Lives on while the page is closed. */
export function useCalculators(access: BackendAccess, isOpen: boolean, first: Inputs, patientId?: RecordId) {
  const { t, languageTag } = useI18n();
  const [inputs, setInputs] = useState(first);
  const [barthel, setBarthel] = useState(BarthelItems);
  const [hasFallen, setHasFallen] = useState(false);
  const [cardio, setCardio] = useState<{ risk: CardioRisk; gap?: LdlGap; fills: number }>();
  const [filtration, setFiltration] = useState<{ answer: Filtration; fills: number }>();
  const [fallRisk, setFallRisk] = useState<FallRisk>();
  const stopwatch = useStopwatch();

  const autoFill = useAction(
    access,
    (access, _asked: Inputs, _pressed: boolean) => loadAutoFill(access, languageTag, patientId),
    {
      repeat: "replace",
      failure: (_error, _asked, pressed) => (pressed ? t("could_not_load_data") : ""),
      onDone: (known, asked) => setInputs((now) => applyAutoFill(known, asked, now)),
    },
  );
  const gap = useAction(access, calculateLdlGap, {
    ...CALCULATION,
    onDone: (gap) => setCardio((now) => now && { ...now, gap }),
  });
  const risk = useAction(
    access,
    (access, asked: CardioInputs) => calculateCardioRisk(access, languageTag, riskFactorsOf(asked)),
    {
      ...CALCULATION,
      onDone: (risk, { current_ldl, has_prior_ascvd, fills }) => {
        // The gap of an earlier risk goes with it: its target may be another.
        setCardio({ risk, fills });
        if (!current_ldl) return;
        const { risk_category } = risk;
        void gap.run(languageTag, { current_ldl: numberOf(current_ldl), risk_category, has_prior_ascvd });
      },
    },
  );
  const egfr = useAction(
    access,
    (access, asked: KidneyInputs) => calculateEgfr(access, languageTag, kidneyValuesOf(asked)),
    { ...CALCULATION, onDone: (answer, { fills }) => setFiltration({ answer, fills }) },
  );
  const falls = useAction(access, assessFallRisk, { ...CALCULATION, onDone: setFallRisk });

  const onOpened = useEffectEvent(() => void autoFill.run(inputs, false));
  const onClosed = useEffectEvent(stopwatch.stop);
  useEffect(() => (isOpen ? onOpened() : onClosed()), [isOpen]);

  const score = barthelScore(barthel);
  return {
    autoFill: { sources: inputs.sources, busy: autoFill.busy, run: () => autoFill.run(inputs, true) },
    cardio: {
      inputs: inputs.cardio,
      change: (part: Partial<CardioInputs>) =>
        setInputs((now) => ({ ...now, cardio: { ...now.cardio, ...part } })),
      busy: risk.busy || gap.busy,
      calculate: () => risk.run(inputs.cardio),
      result: cardio?.fills === inputs.cardio.fills ? cardio : undefined,
    },
    kidney: {
      inputs: inputs.kidney,
      change: (part: Partial<KidneyInputs>) =>
        setInputs((now) => ({ ...now, kidney: { ...now.kidney, ...part } })),
      busy: egfr.busy,
      calculate: () => egfr.run(inputs.kidney),
      result: filtration?.fills === inputs.kidney.fills ? filtration.answer : undefined,
    },
    frailty: {
      stopwatch,
      barthel,
      setBarthel,
      score,
      hasFallen,
      setHasFallen,
      busy: falls.busy,
      calculate: () =>
        falls.run(languageTag, {
          tug_seconds: stopwatch.kept ?? null,
          barthel_score: score,
          history_of_falls: hasFallen,
        }),
      result: fallRisk,
    },
  };
}
