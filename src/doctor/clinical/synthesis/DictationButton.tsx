import { Mic } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { Spinner } from "@/ui/Spinner";
import type { LiveDictation } from "./useLiveDictation";

const BARS = ["h-2", "h-4", "h-6", "h-4", "h-2"];

export function DictationButton({
  listening,
  connecting,
  error,
  toggleLiveDictation,
  disabled,
}: LiveDictation & { disabled: boolean }) {
  const { t } = useI18n();
  const label = t(listening ? "srch_listening" : "srch_mic_hint");
  return (
    <div className="flex min-w-0 flex-1 basis-48 items-center gap-3">
      <button
        type="button"
        aria-label={label}
        disabled={disabled}
        onClick={toggleLiveDictation}
        className={classes(
          "flex size-12 shrink-0 items-center justify-center gap-0.5 rounded-full transition-colors disabled:opacity-50",
          listening ? "animate-pulse bg-danger text-white" : "bg-brand-soft text-brand",
        )}
      >
        {listening &&
          BARS.map((height, place) => (
            <span
              key={place}
              className={classes("w-1 animate-pulse rounded-full bg-current", height)}
              style={{ animationDelay: `${place * 200}ms` }}
            />
          ))}
        {connecting && <Spinner />}
        {!listening && !connecting && <Mic size={20} aria-hidden />}
      </button>
      <div className="min-w-0 text-xs">
        <p className="text-sm font-bold">{label}</p>
        <p className="text-muted">{t(listening ? "srch_listening_hint" : "srch_mic_sub")}</p>
        {error && (
          <p role="alert" className="font-semibold text-danger">
            {t(error)}
          </p>
        )}
      </div>
    </div>
  );
}
