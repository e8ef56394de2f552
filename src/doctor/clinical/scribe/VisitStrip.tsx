import { ChevronDown } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import type { NotePatient, VitalSigns } from "./consultation";
import type { Scribe } from "./useScribe";

const cellLook =
  "focus:bg-brand-soft min-h-11 w-full min-w-0 flex-1 bg-surface px-2.5 text-base outline-none";

/** Who is being seen and what was measured, in one narrow strip: the notes stay on the first screen. */
export function VisitStrip({
  patient,
  vitalSigns,
  change,
}: Pick<Scribe, "patient" | "vitalSigns" | "change">) {
  const { t } = useI18n();
  const person = (field: Exclude<keyof NotePatient, "patientId">) => ({
    value: patient[field],
    onChange: (value: string) => change({ patient: { ...patient, [field]: value } }),
  });
  const vitalSign = (field: keyof VitalSigns) => ({
    value: vitalSigns[field],
    onChange: (value: string) => change({ vitalSigns: { ...vitalSigns, [field]: value } }),
  });
  const [age, gender] = halves(t("scribesoapmodal_edad_genero"));
  const [pressure, pulse] = halves(t("scribesoapmodal_presion_pulso"));
  const [temperature, saturation] = halves(t("scribesoapmodal_temp_sato2"));

  return (
    <div className="grid grid-cols-[repeat(auto-fit,minmax(9.5rem,1fr))] gap-3">
      {/* On a phone, half a row would cut the name. */}
      <Cell label={t("default_patient_name")} className="max-sm:col-span-full">
        <CellInput
          label={t("default_patient_name")}
          placeholder={t("scribesoapmodal_nombre_o_id")}
          {...person("name")}
        />
      </Cell>
      <Cell label={t("scribesoapmodal_edad_genero")}>
        <CellInput
          label={age}
          type="number"
          min={0}
          max={130}
          placeholder={t("scribesoapmodal_anos")}
          {...person("age")}
        />
        <GenderSelect label={gender} {...person("gender")} />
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
  className?: string;
  children: ReactNode;
}

function Cell({ label, className, children }: CellProps) {
  return (
    <div className={classes("min-w-0", className)}>
      <p aria-hidden className="mb-1 truncate text-xs font-semibold text-muted">
        {label}
      </p>
      <div className="flex gap-px overflow-hidden rounded-md border border-line-strong bg-line transition focus-within:border-brand focus-within:ring-3 focus-within:ring-brand/20">
        {children}
      </div>
    </div>
  );
}

interface CellInputProps extends Omit<ComponentProps<"input">, "onChange"> {
  label: string;
  onChange: (value: string) => void;
}

function CellInput({ label, onChange, ...rest }: CellInputProps) {
  return (
    <input
      aria-label={label}
      autoComplete="off"
      dir="auto"
      {...rest}
      onChange={(event) => onChange(event.target.value)}
      className={classes(
        cellLook,
        rest.type === "number" &&
          "max-w-16 [appearance:textfield] [&::-webkit-inner-spin-button]:appearance-none",
      )}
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
