/*
 * Shows where the practice is, as facts in words and, when coordinates are known, as a map with a
 * marker. The address and the position are independent of each other, so either can be there
 * without the other. The languages and the note on access are fixed sample text, not taken from
 * the profile.
 */
import { MapPinOff } from "lucide-react";
import { directionsUrl } from "@/core/directions";
import { EmptyState } from "@/ui/EmptyState";
import { Facts } from "@/ui/Facts";
import { MapMarker } from "@/ui/map/MapMarker";
import { MapView } from "@/ui/map/MapView";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { ShownProfile } from "./shownProfile";

export function LocationPanel({ doctor: { position, location } }: { doctor: ShownProfile }) {
  // `position` decides two things together: the directions link in the title and the choice
  // between map and notice. Both need real coordinates, and an address alone brings neither.
  return (
    <TitledCard
      title="Ubicación y contacto"
      end={position && <ExternalLink href={directionsUrl(position)}>Cómo llegar</ExternalLink>}
    >
      <Facts
        className="flex flex-col gap-4"
        facts={[
          { label: "Dirección del consultorio", value: location },
          { label: "Idiomas de atención", value: "Español, Inglés" },
          {
            label: "Información de la consulta",
            value:
              "Dispone de acceso adaptado para pacientes con movilidad reducida y sala de espera privada.",
          },
        ]}
      />
      {position ? (
        <MapView label="Consultorio Médico" center={position} zoom={15} wheelZoom={false} className="h-72">
          <MapMarker position={position} label="Consultorio Médico">
            <strong className="block">Consultorio Médico</strong>
            {location}
          </MapMarker>
        </MapView>
      ) : (
        <EmptyState
          icon={MapPinOff}
          title="Mapa no disponible"
          text="El médico no ha proporcionado coordenadas exactas de su ubicación."
        />
      )}
    </TitledCard>
  );
}
