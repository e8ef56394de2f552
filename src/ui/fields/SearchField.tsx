import { Search, X } from "lucide-react";
import { type ComponentProps, startTransition, useOptimistic } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "../classes";
import { IconButton } from "../IconButton";
import { fieldLook } from "./FieldFrame";

interface SearchFieldProps extends Omit<ComponentProps<"input">, "onChange" | "value" | "type"> {
  value: string;
  onChange: (value: string) => void;
  /** What can be searched; also stands in the empty field. */
  label: string;
  /** For a search that redraws much: the letter shows at once, and the results follow. */
  deferred?: boolean;
}

export function SearchField({ value, onChange, label, deferred, className, ...rest }: SearchFieldProps) {
  const { t } = useI18n();
  const [shown, show] = useOptimistic(value);
  function change(text: string) {
    if (!deferred) return onChange(text);
    startTransition(() => {
      show(text);
      onChange(text);
    });
  }

  return (
    <div className={classes("relative", className)}>
      <Search
        size={20}
        aria-hidden
        className="pointer-events-none absolute inset-y-0 start-4 my-auto text-muted"
      />
      <input
        type="search"
        enterKeyHint="search"
        aria-label={label}
        placeholder={label}
        {...rest}
        value={shown}
        onChange={(event) => change(event.target.value)}
        className={classes(fieldLook, "ps-12 pe-13 [&::-webkit-search-cancel-button]:hidden")}
      />
      {shown && (
        <IconButton
          icon={X}
          label={t("medicalsearchmodal_limpiar_busqueda")}
          onClick={() => change("")}
          className="absolute inset-y-0 end-0.5 my-auto size-11"
        />
      )}
    </div>
  );
}
