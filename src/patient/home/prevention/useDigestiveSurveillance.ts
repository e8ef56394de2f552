import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import {
  type DigestiveSurveillanceRequest,
  type DigestiveSurveillanceResult,
  evaluateDigestiveSurveillance,
} from "./api";

/** As it is filled in: a number field can be empty. */
type FindingsForm = Omit<DigestiveSurveillanceRequest, "num_adenomas" | "max_size_mm"> & {
  num_adenomas: string;
  max_size_mm: string;
};

/** The findings of a colonoscopy, and the interval that the guideline sets for them. */
export function useDigestiveSurveillance(access: BackendAccess) {
  const { languageTag } = useI18n();
  const [form, setForm] = useState<FindingsForm>(() => ({
    num_adenomas: "1",
    max_size_mm: "8",
    exam_date: new Date().toISOString().slice(0, 10),
    has_high_grade_dysplasia: false,
    has_serrated_ge_10mm: false,
    piecemeal_resection_ge_20mm: false,
  }));
  const [evaluated, setEvaluated] = useState<{ form: FindingsForm; result: DigestiveSurveillanceResult }>();
  const evaluation = useAction(access, evaluateDigestiveSurveillance, {
    subject: form,
    repeat: "replace",
    failure: { otherwise: "could_not_load_data", unreachable: "server_connection_error" },
    onDone: (result) => setEvaluated({ form, result }),
  });

  return {
    form,
    change: (changes: Partial<FindingsForm>) => setForm((now) => ({ ...now, ...changes })),
    // The interval of other findings would pass for the answer to these.
    result: evaluated?.form === form ? evaluated.result : undefined,
    evaluating: evaluation.busy,
    evaluate: () =>
      evaluation.run(languageTag, {
        ...form,
        num_adenomas: Number(form.num_adenomas),
        max_size_mm: Number(form.max_size_mm),
      }),
  };
}
