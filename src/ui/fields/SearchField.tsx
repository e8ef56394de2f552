import { Search, X } from "lucide-react";
import type { ComponentProps } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "../classes";
import { IconButton } from "../IconButton";
import { fieldLook } from "./FieldFrame";

interface SearchFieldProps extends Omit<ComponentProps<"input">, "onChange" | "value" | "type"> {
  value: string;
  onChange: (value: string) => void;
  /** What can be searched; also stands in the empty field. */
  label: string;
}

export function SearchField({ value, onChange, label, className, ...rest }: SearchFieldProps) {
  const { t } = useI18n();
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
        value={value}
        onChange={(event) => onChange(event.target.value)}
        className={classes(fieldLook, "ps-12 pe-13 [&::-webkit-search-cancel-button]:hidden")}
      />
      {value && (
        <IconButton
          icon={X}
          label={t("medicalsearchmodal_limpiar_busqueda")}
          onClick={() => onChange("")}
          className="absolute inset-y-0 end-0.5 my-auto size-11"
        />
      )}
    </div>
  );
}
