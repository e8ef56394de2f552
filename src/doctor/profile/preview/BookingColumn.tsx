/*
 * Draws the booking column of the profile preview as a patient would meet it. `hasHours` picks
 * between a sample of the booking steps and a notice that the agenda is closed; the two cards
 * below are shown in both cases. The date and the times are fixed text, and no request is made
 * from here.
 */
import { CalendarOff } from "lucide-react";
import { useState } from "react";
import { EmptyState } from "@/ui/EmptyState";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import { TitledCard } from "@/ui/TitledCard";
import { SampleButton } from "./SampleButton";

/**
 * Doubles as the keys of the buttons, so each time may appear once. The second one, "10:00", is
 * drawn as the chosen hour because its index is 1.
 */
const HOURS = ["09:00", "10:00", "11:00", "12:00", "16:00", "17:00"];

/** A picture of the booking, with made-up times. */
export function BookingColumn({ hasHours }: { hasHours: boolean }) {
  // The one control here that responds. The choice only moves the selection in the segmented
  // control: date, hours and buttons stay the same. It must equal the `value` of one of the
  // options, and it lives above the `hasHours` branch, so it outlasts a switch between the two
  // views.
  const [modality, setModality] = useState("presencial");
  return (
    <div className="flex flex-col gap-4">
      <TitledCard title="Solicita una consulta">
        {hasHours ? (
          <>
            <SegmentedControl
              label="Consulta"
              value={modality}
              onChange={setModality}
              options={[
                { value: "presencial", label: "Presencial" },
                { value: "videoconsulta", label: "Videoconsulta" },
              ]}
            />
            <div className="text-sm">
              <p className="font-semibold">Selecciona una fecha</p>
              <p className="mt-1.5 rounded-md border border-line-strong px-4 py-3">Lun, 22 sep 2026</p>
            </div>
            <div className="grid grid-cols-3 gap-2">
              <p className="col-span-full text-sm font-semibold">Selecciona una hora</p>
              {HOURS.map((hour, place) => (
                <SampleButton key={hour} size="sm" variant={place === 1 ? "primary" : "secondary"}>
                  {hour}
                </SampleButton>
              ))}
            </div>
            <SampleButton>Continuar →</SampleButton>
            <p className="text-center text-xs text-muted">
              🔒 Tu información está protegida y es confidencial
            </p>
          </>
        ) : (
          <EmptyState
            icon={CalendarOff}
            title="Agenda cerrada por el momento"
            text="Este profesional no tiene horarios disponibles configurados actualmente."
          />
        )}
      </TitledCard>
      <TitledCard title="Disponibilidad actual" subtitle="Primeras citas disponibles esta semana.">
        <SampleButton variant="soft">Ver →</SampleButton>
      </TitledCard>
      <TitledCard title="Perfil verificado" subtitle="Este profesional ha verificado su titulación.">
        <SampleButton variant="soft">Saber más →</SampleButton>
      </TitledCard>
    </div>
  );
}
