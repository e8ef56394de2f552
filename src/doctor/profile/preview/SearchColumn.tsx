/*
 * Draws a search form filled in with the doctor's own specialty and place, so that the preview
 * looks like the page a patient comes from. The fields show fixed values and the button is a
 * sample, so no search can start here.
 */
import { Card } from "@/ui/Card";
import { Checkbox } from "@/ui/fields/Checkbox";
import { SelectField } from "@/ui/fields/SelectField";
import { Notice } from "@/ui/Notice";
import { SampleButton } from "./SampleButton";
import type { ShownProfile } from "./shownProfile";

/**
 * The fields are controlled and need a handler; one that stores nothing makes them spring back to
 * the value shown.
 */
const nothing = () => {};

/**
 * The single option equals the value, so the select has something to display and no other choice
 * to offer.
 */
const sample = (label: string, choice: string) => (
  <SelectField label={label} value={choice} onChange={nothing} options={[{ value: choice, label: choice }]} />
);

/** A picture of the search that would have found the doctor. */
export function SearchColumn({ doctor }: { doctor: ShownProfile }) {
  return (
    <div className="flex flex-col gap-4 max-xl:order-last">
      <Card className="flex flex-col gap-4 p-5">
        {sample("Especialidad", doctor.specialty)}
        {sample("Ubicación", doctor.location || "Selecciona una ciudad")}
        <fieldset>
          <legend className="text-sm font-semibold">Consulta</legend>
          {["Presencial", "Videoconsulta", "Ambas"].map((label) => (
            <Checkbox key={label} label={label} checked onChange={nothing} />
          ))}
        </fieldset>
        {sample("Disponibilidad", "Selecciona una fecha")}
        <SampleButton>Buscar médicos →</SampleButton>
      </Card>
      <Notice title="Tu salud en buenas manos">
        Profesionales verificados, información fiable y atención personalizada.
      </Notice>
      <p className="text-center text-sm font-semibold text-muted">
        Juntos por una medicina
        <br />
        más humana y eficiente.
      </p>
    </div>
  );
}
