import { ShieldCheck, Sparkles, UsersRound } from "lucide-react";
import type { ReactNode } from "react";
import { SIGNUP_ILLUSTRATION, SUPPORT_EMAIL } from "@/core/settings";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { SafeImage } from "@/ui/SafeImage";
import { Features } from "./Features";
import { Pitch } from "./Pitch";

interface InfoColumnProps {
  /** In place of the illustration and its two sentences. */
  opening?: ReactNode;
  assistantText?: TextKey;
  patientsText?: TextKey;
}

/** Stands beside the first three steps: why to join, and whom to ask. */
export function InfoColumn({
  opening,
  assistantText = "clinical_ai_adv_desc",
  patientsText = "manage_patients_feat_desc",
}: InfoColumnProps) {
  const { t } = useI18n();
  return (
    <>
      {opening ?? (
        <>
          <SafeImage
            sources={[SIGNUP_ILLUSTRATION]}
            alt={t("step1personal_ia_medica")}
            className="size-36 rounded-full"
          />
          <Pitch highlight="text-brand" />
        </>
      )}
      <Features
        features={[
          [Sparkles, "clinical_ai_adv", assistantText],
          [UsersRound, "manage_patients_feat", patientsText],
          [ShieldCheck, "safe_confidential", "safe_confidential_desc"],
        ]}
      />
      <p className="rounded-lg bg-sunken p-4 text-xs text-muted">
        <strong className="block text-sm text-ink">{t("patienttopnav_necesitas_ayuda")}</strong>
        {t("step2professional_escribenos_a")}{" "}
        <a
          href={`mailto:${SUPPORT_EMAIL}`}
          className="font-semibold wrap-anywhere text-brand underline underline-offset-2"
        >
          {SUPPORT_EMAIL}
        </a>
      </p>
    </>
  );
}
