import { Search } from "lucide-react";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { isEnter } from "@/ui/fields/isEnter";
import { Notice } from "@/ui/Notice";
import { MapsLinkField } from "./MapsLinkField";

interface LinkLookupProps {
  label: string;
  hint: string;
  link: string;
  onLinkChange: (link: string) => void;
  /** The words of the button; a phone shows its icon alone. */
  action: string;
  busy: boolean;
  disabled?: boolean;
  onLookUp: () => void;
  found?: string;
  error?: string;
}

/** A link to the map with the button that reads it. Enter does the same and submits no form around it. */
export function LinkLookup(props: LinkLookupProps) {
  const { label, hint, link, onLinkChange, action, busy, disabled, onLookUp, found, error } = props;
  return (
    <div className="flex flex-col gap-3 rounded-lg border border-brand-line bg-brand-soft p-3 sm:p-4">
      <div>
        <p className="text-sm font-semibold">{label}</p>
        <p className="text-xs text-muted">{hint}</p>
      </div>
      <div className="flex gap-2">
        <MapsLinkField
          label={label}
          labelHidden
          value={link}
          onChange={onLinkChange}
          onKeyDown={(event) => {
            if (event.key === "Enter") event.preventDefault();
            if (isEnter(event) && !disabled) onLookUp();
          }}
          className="flex-1"
        />
        <Button variant="secondary" icon={Search} loading={busy} disabled={disabled} onClick={onLookUp}>
          <span className="max-sm:sr-only">{action}</span>
        </Button>
      </div>
      <FormError text={error} />
      {found && <Notice tone="success">{found}</Notice>}
    </div>
  );
}
