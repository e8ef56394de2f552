import { BadgeCheck, Bookmark, Share2, UserRound } from "lucide-react";
import { useState } from "react";
import { useAuth } from "@/session/auth";
import { useLoad } from "@/session/useLoad";
import { Avatar } from "@/ui/Avatar";
import { BackButton } from "@/ui/BackButton";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { Tabs } from "@/ui/Tabs";
import { TitledCard } from "@/ui/TitledCard";
import { BookingColumn } from "./preview/BookingColumn";
import { InformationPanel } from "./preview/InformationPanel";
import { LocationPanel } from "./preview/LocationPanel";
import { loadPreview } from "./preview/loadPreview";
import { ReviewsPanel } from "./preview/ReviewsPanel";
import { SampleButton } from "./preview/SampleButton";
import { SearchColumn } from "./preview/SearchColumn";
import { shownProfile } from "./preview/shownProfile";

const TABS = [
  { value: "informacion", label: "Información" },
  { value: "ubicacion", label: "Ubicación y contacto" },
  { value: "opiniones", label: "Opiniones" },
  { value: "disponibilidad", label: "Disponibilidad" },
];

/** A mock-up of the doctor's public page, in Spanish: the real profile between sample search and booking. */
export function ViewPreview() {
  const { user, apiUrl, authHeaders } = useAuth();
  const preview = useLoad(user && { apiUrl, authHeaders }, loadPreview, user?.id ?? "");
  const [tab, setTab] = useState("informacion");

  if (preview.status !== "ready") return <LoadingState className="min-h-[60dvh]" />;
  const { profile, hasHours, reviews } = preview.data;
  const doctor = shownProfile(profile, apiUrl);

  return (
    <main lang="es" dir="ltr" className="mx-auto max-w-[90rem] px-4 pt-3 pb-12 text-start sm:px-6">
      <div className="mb-4 flex flex-wrap items-center gap-x-2 text-sm text-muted">
        <BackButton label="Volver a la búsqueda" onClick={() => window.close()} />
        <p className="me-auto">
          / Resultados / <span className="font-semibold text-ink">{doctor.name}</span>
        </p>
        <Badge tone="warning">MODO VISTA PREVIA</Badge>
      </div>

      <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-[17rem_minmax(0,1fr)_21rem]">
        <SearchColumn doctor={doctor} />
        <div className="flex flex-col gap-4">
          <Card className="flex flex-wrap items-center gap-4 p-4 sm:p-6">
            <Avatar sources={[doctor.photo]} fallback={<UserRound size={40} />} className="size-24" />
            <div className="flex min-w-0 flex-1 basis-48 flex-col items-start gap-1 text-sm text-muted">
              <h1 className="text-2xl font-bold tracking-tight text-ink">{doctor.name}</h1>
              <Badge
                tone={doctor.verified ? "success" : "warning"}
                icon={doctor.verified ? BadgeCheck : undefined}
              >
                {doctor.verified ? "Verificado" : "Pendiente de verificación"}
              </Badge>
              <p className="font-semibold text-brand">{doctor.specialty}</p>
              {doctor.location && <p>{doctor.location}</p>}
              <p>Presencial y online</p>
            </div>
            <div className="flex w-full flex-wrap justify-end gap-2 max-sm:*:grow">
              <SampleButton variant="secondary" size="sm" icon={Bookmark}>
                Guardar
              </SampleButton>
              <SampleButton variant="secondary" size="sm" icon={Share2}>
                Compartir
              </SampleButton>
            </div>
          </Card>
          <Tabs label={doctor.name} value={tab} onChange={setTab} tabs={TABS} className="-mx-1" />
          {tab === "informacion" && <InformationPanel doctor={doctor} />}
          {tab === "ubicacion" && <LocationPanel doctor={doctor} />}
          {tab === "opiniones" && <ReviewsPanel summary={reviews} />}
          {tab === "disponibilidad" && (
            <TitledCard title="Disponibilidad y agenda">
              <Notice tone="success" title="Próximas citas disponibles">
                El médico cuenta con huecos libres durante esta semana tanto para consultas presenciales como
                videoconsultas.
              </Notice>
            </TitledCard>
          )}
        </div>
        <BookingColumn hasHours={hasHours} />
      </div>
    </main>
  );
}
