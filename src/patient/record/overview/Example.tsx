/*
 * Draws a sample record inside a dashed frame: a condition, a summary with a source mark, and a
 * medicine. All its text comes from fixed wording keys, so it needs no props and no patient data
 * enters it. The badge says for the eye, and the label of the section for a screen reader, that
 * this is an example and not the patient's own record. The "[1]" is plain text and leads nowhere.
 */
import { Badge } from "@/ui/Badge";
import { useWording } from "./wording";

const card = "rounded-lg border bg-surface p-4";

/** Shows somebody with an empty record what it will look like. */
export function Example() {
  const { say } = useWording();
  return (
    <section
      aria-label={say("sh_example")}
      className="flex flex-col gap-3 rounded-xl border-2 border-dashed border-line-strong p-4 sm:p-6"
    >
      <Badge tone="warning" className="self-start">
        {say("sh_example")}
      </Badge>
      <h2 className="text-xl font-bold">{say("sh_example_title")}</h2>
      <div className={card}>
        <h3 className="font-bold">{say("sh_conditions")}</h3>
        <p>• {say("sh_example_condition")}</p>
        <p className="text-sm text-muted">{say("sh_example_source")}</p>
      </div>
      <div className={card}>
        <h3 className="font-bold">{say("sh_general")}</h3>
        <p>
          {say("sh_example_summary")}
          <sup className="text-[0.75em] text-brand">[1]</sup>
        </p>
        <p className="text-sm text-muted">[1] {say("sh_example_source")}</p>
      </div>
      <div className={card}>
        <h3 className="font-bold">{say("sh_meds")}</h3>
        <p>• {say("sh_example_med")}</p>
      </div>
      <p className="text-sm text-muted">{say("sh_example_hint")}</p>
    </section>
  );
}
