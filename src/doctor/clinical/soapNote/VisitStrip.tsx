import { ChevronDown } from "lucide-react";
import { type ComponentProps, type ReactNode, type Ref, useId } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { useNumberText } from "@/ui/fields/useNumberText";
import type { NotePatient, VitalSigns } from "./consultation";
import type { Scribe } from "./useScribe";

const cellLook =
  "focus:bg-brand-soft min-h-11 w-full min-w-0 flex-1 bg-surface px-2.5 text-base outline-none";

/** Who is being seen and what was measured, in one narrow strip: the notes stay on the first screen. */
export function VisitStrip({
  ref,
  patient,
  vitalSigns,
  change,
}: Pick<Scribe, "patient" | "vitalSigns" | "change"> & { ref: Ref<HTMLDivElement> }) {
  const { t } = useI18n();
  const person = (field: keyof NotePatient) => ({
    value: patient[field],
    onChange: (value: string) => change({ patient: { ...patient, [field]: value } }),
  });
  const vitalSign = (field: keyof VitalSigns) => ({
    value: vitalSigns[field],
    onChange: (value: string) => change({ vitalSigns: { ...vitalSigns, [field]: value } }),
  });
  const age = useNumberText(person("age"), { decimals: 0 });
  const ageErrorId = useId();
  const [ageLabel, genderLabel] = halves(t("scribesoapmodal_edad_genero"));
  const [pressure, pulse] = halves(t("scribesoapmodal_presion_pulso"));
  const [temperature, saturation] = halves(t("scribesoapmodal_temp_sato2"));

  return (
    <div ref={ref} className="grid grid-cols-[repeat(auto-fit,minmax(9.5rem,1fr))] gap-3">
      {/* On a phone, half a row would cut the name. */}
      <Cell label={t("default_patient_name")} className="max-sm:col-span-full">
        <CellInput
          label={t("default_patient_name")}
          placeholder={t("scribesoapmodal_nombre_o_id")}
          {...person("name")}
        />
      </Cell>
      <Cell
        label={t("scribesoapmodal_edad_genero")}
        error={age.error && <span id={ageErrorId}>{age.error}</span>}
      >
        <CellInput
          label={ageLabel}
          aria-invalid={age.error ? true : undefined}
          aria-describedby={age.error && ageErrorId}
          placeholder={t("scribesoapmodal_anos")}
          {...age.input}
          className="max-w-16"
        />
        <GenderSelect label={genderLabel} {...person("gender")} />
      </Cell>
      <Cell label={t("scribesoapmodal_presion_pulso")}>
        <CellInput label={pressure} placeholder="120/80" {...vitalSign("bp")} />
        <CellInput label={pulse} placeholder={t("scribe_placeholder_hr")} {...vitalSign("hr")} />
      </Cell>
      <Cell label={t("scribesoapmodal_temp_sato2")}>
        <CellInput label={temperature} placeholder="36.5°C" {...vitalSign("temp")} />
        <CellInput label={saturation} placeholder="98%" {...vitalSign("spo2")} />
      </Cell>
    </div>
  );
}

/** "Age / gender" names two fields that stand side by side. */
function halves(label: string): [string, string] {
  const [first = label, second = label] = label.split("/").map((half) => half.trim());
  return [first, second];
}

interface CellProps {
  label: string;
  error?: ReactNode;
  className?: string;
  children: ReactNode;
}

function Cell({ label, error, className, children }: CellProps) {
  return (
    <div className={classes("min-w-0", className)}>
      <p aria-hidden className="mb-1 truncate text-xs font-semibold text-muted">
        {label}
      </p>
      <div className="flex gap-px overflow-hidden rounded-md border border-line-strong bg-line transition focus-within:border-brand focus-within:ring-3 focus-within:ring-brand/20">
        {children}
      </div>
      {error && <p className="mt-1 text-xs font-semibold text-danger">{error}</p>}
    </div>
  );
}

interface CellInputProps extends Omit<ComponentProps<"input">, "onChange"> {
  label: string;
  onChange: (value: string) => void;
}

function CellInput({ label, onChange, className, ...rest }: CellInputProps) {
  return (
    <input
      aria-label={label}
      autoComplete="off"
      dir="auto"
      {...rest}
      onChange={(event) => onChange(event.target.value)}
      className={classes(cellLook, className)}
    />
  );
}

interface GenderSelectProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
}

/** A record keeps its own word for the gender: it stands in the place of the list's. */
function GenderSelect({ label, value, onChange }: GenderSelectProps) {
  const { t } = useI18n();
  const male = /^(masculino|male)$/i.test(value) ? value : "Hombre";
  const female = /^(femenino|female)$/i.test(value) ? value : "Mujer";
  return (
    <div className="relative flex min-w-0 flex-1">
      <select
        aria-label={label}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        className={classes(cellLook, "appearance-none truncate pe-6", !value && "text-faint")}
      >
        <option value="">{t("gender")}</option>
        <option value={male}>M</option>
        <option value={female}>F</option>
        {value && value !== male && value !== female && <option value={value}>{value}</option>}
      </select>
      <ChevronDown
        size={16}
        aria-hidden
        className="pointer-events-none absolute inset-y-0 end-2 my-auto text-muted"
      />
    </div>
  );
}
