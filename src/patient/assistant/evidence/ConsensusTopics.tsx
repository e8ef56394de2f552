/*
 * Shows a card on why to trust the answers and, if there are conditions or medications, a second
 * card that unfolds into ready questions about them. A question button fills the name into a
 * translated sentence and passes it to onAsk, while the trials button passes the bare condition to
 * onTrials. Nothing is requested here: the callbacks do the work, and the only state is whether
 * the second card is open.
 */
import { ChevronRight, HeartPulse, ShieldCheck } from "lucide-react";
import { useId, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { IconTile } from "@/ui/IconTile";
import type { ConsensusTopics as Topics } from "./consensus";

interface ConsensusTopicsProps {
  topics: Topics;
  /**
   * Receives a complete question in the reader's language, ready to be asked.
   */
  onAsk: (question: string) => void;
  /**
   * Receives the condition exactly as listed, not a sentence.
   */
  onTrials: (condition: string) => void;
}

/** What a patient finds before asking: why to trust the answers, and questions on what they have and take. */
export function ConsensusTopics({ topics, onAsk, onTrials }: ConsensusTopicsProps) {
  const { t } = useI18n();
  // PatientMeter takes this component away while a result, a running evaluation or trials are in
  // view, so the card is folded again when the patient comes back.
  const [open, setOpen] = useState(false);
  // Given to aria-controls only while the list is rendered, as the id exists nowhere before that.
  const listId = useId();
  // Both must be arrays, though either may be empty. The entries are keyed by index, so a name
  // listed twice causes no clash of keys.
  const { conditions, medications } = topics;
  // Conditions come first, and the subtitle takes the first three names: with two conditions and
  // four medications it shows both conditions and one medication. If both lists are empty, the
  // whole second card is left out.
  const names = [...conditions, ...medications];
  return (
    <>
      <Card className="flex gap-4 p-5">
        <IconTile icon={ShieldCheck} tone="teal" />
        <div className="min-w-0 space-y-1">
          <h3 className="text-base font-bold">{t("pav_trust_title")}</h3>
          <p className="text-sm text-pretty text-muted">{t("pav_trust_text")}</p>
        </div>
      </Card>
      {names.length > 0 && (
        <Card className="overflow-hidden">
          <button
            type="button"
            aria-expanded={open}
            aria-controls={open ? listId : undefined}
            onClick={() => setOpen(!open)}
            className="flex w-full items-center gap-4 p-5 text-start transition-colors hover:bg-sunken/60"
          >
            <IconTile icon={HeartPulse} />
            <span className="min-w-0 flex-1">
              <span className="block text-base font-bold">{t("pav_yours_title")}</span>
              <span className="block text-sm text-muted">
                {t("pav_yours_sub", { list: names.slice(0, 3).join(", ") })}
              </span>
            </span>
            <ChevronRight
              size={20}
              aria-hidden
              className={classes("shrink-0 transition-transform", open ? "rotate-90" : "rtl:-scale-x-100")}
            />
          </button>
          {open && (
            <div id={listId} className="space-y-5 border-t border-line p-5">
              {conditions.map((condition, index) => (
                <div key={index} className="space-y-2.5">
                  <h4 className="text-sm font-bold">{condition}</h4>
                  <div className="flex flex-wrap gap-2">
                    <Button
                      variant="soft"
                      size="sm"
                      onClick={() => onAsk(t("pav_q_condition", { c: condition }))}
                    >
                      {t("pav_btn_advances")}
                    </Button>
                    <Button variant="secondary" size="sm" onClick={() => onTrials(condition)}>
                      {t("pav_btn_trials")}
                    </Button>
                  </div>
                </div>
              ))}
              {medications.length > 0 && (
                <div className="space-y-2.5">
                  <h4 className="text-sm font-bold">{t("pav_your_meds")}</h4>
                  <div className="flex flex-wrap gap-2">
                    {medications.map((medication, index) => (
                      <Button
                        key={index}
                        variant="soft"
                        size="sm"
                        onClick={() => onAsk(t("pav_q_med", { m: medication }))}
                      >
                        {t("pav_btn_med", { m: medication })}
                      </Button>
                    ))}
                  </div>
                </div>
              )}
            </div>
          )}
        </Card>
      )}
    </>
  );
}
