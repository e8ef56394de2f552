import { useState } from "react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import {
  type DigestiveSurveillanceRequest,
  type DigestiveSurveillanceResult,
  evaluateDigestiveSurveillance,
} from "../api";
import { failureText } from "../failureText";

/** As it is filled in: a number field can be empty. */
export type FindingsForm = Omit<DigestiveSurveillanceRequest, "num_adenomas" | "max_size_mm"> & {
  num_adenomas: string;
  max_size_mm: string;
};

/** The findings of a colonoscopy, and the interval that the guideline sets for them. */
export function useDigestiveSurveillance(access: BackendAccess) {
  const { t, locale } = useI18n();
  const current = useCurrent(access);
  const [form, setForm] = useState<FindingsForm>(() => ({
    num_adenomas: "1",
    max_size_mm: "8",
    exam_date: new Date().toISOString().slice(0, 10),
    has_high_grade_dysplasia: false,
    has_serrated_ge_10mm: false,
    piecemeal_resection_ge_20mm: false,
  }));
  const [evaluated, setEvaluated] = useState<{ form: FindingsForm; result: DigestiveSurveillanceResult }>();
  const [evaluating, setEvaluating] = useState(false);

  async function evaluate() {
    const signal = current();
    setEvaluating(true);
    try {
      const result = await evaluateDigestiveSurveillance(access, locale, {
        ...form,
        num_adenomas: Number(form.num_adenomas),
        max_size_mm: Number(form.max_size_mm),
      });
      if (!signal.aborted) setEvaluated({ form, result });
    } catch (error) {
      if (signal.aborted) return;
      console.warn("Error evaluando vigilancia digestiva:", error);
      notify(failureText(error, t, "could_not_load_data"), "error");
      // The interval of other findings would pass for the answer to these.
      setEvaluated((last) => (last?.form === form ? last : undefined));
    }
    setEvaluating(false);
  }

  return {
    form,
    change: (changes: Partial<FindingsForm>) => setForm((now) => ({ ...now, ...changes })),
    result: evaluated?.result,
    evaluating,
    evaluate,
  };
}
