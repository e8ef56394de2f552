import { Building2, CirclePlay, GraduationCap, IdCard } from "lucide-react";
import { useState } from "react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { Tabs } from "@/ui/Tabs";
import { TitledCard } from "@/ui/TitledCard";
import type { DirectorySpecialist } from "./api";
import { ContactButtons, type ContactButtonsProps } from "./ContactButtons";
import { ProfileCurriculum } from "./ProfileCurriculum";
import { ProfileVideos } from "./ProfileVideos";
import { SpecialistPhoto } from "./SpecialistPhoto";

interface DirectoryProfileSheetProps extends ContactButtonsProps {
  specialist: DirectorySpecialist;
  onClose: () => void;
}

/** One specialist of the directory, with videos, curriculum and the photos of the clinic. */
export function DirectoryProfileSheet({ specialist, onClose, ...contact }: DirectoryProfileSheetProps) {
  const { t, language } = useI18n();
  const [tab, setTab] = useState<"video" | "curriculum" | "clinic">("video");
  const {
    full_name: name = "",
    license_number: licence,
    professional_college: college,
    experience_years: years,
  } = specialist;
  const specialty = translateSpecialty(specialist.specialty, language, t);
  const photos = specialist.clinic_photos?.filter(Boolean) ?? [];
  const experience = years !== undefined && `${years} ${t("doctordirectorymod_anos_de_experiencia_clinica")}`;
  const tabs = [
    { value: "video", icon: CirclePlay, label: t("doctordirectorymod_videos_oficiales") },
    { value: "curriculum", icon: GraduationCap, label: t("doctordirectorymod_trayectoria_y_curriculum") },
    {
      value: "clinic",
      icon: Building2,
      label: `${t("doctordirectorymod_instalaciones_clinicas")}${photos.length})`,
    },
  ] as const;

  return (
    <FullScreenPage
      title={name}
      subtitle={specialty}
      zIndex={LAYER.innerPage}
      bodyClassName="flex flex-col gap-4"
      onClose={onClose}
    >
      <Card className="flex flex-wrap gap-4 p-5">
        <SpecialistPhoto
          specialist={specialist}
          verifiedLabel={t("doctordirectorymod_medico_colegiado_verificado")}
        />
        <div className="flex min-w-0 flex-1 basis-52 flex-col items-start gap-2 text-sm text-muted">
          <p className="text-xl font-bold wrap-anywhere text-ink">{name}</p>
          {specialty && <Badge tone="brand">{specialty}</Badge>}
          <p className="flex flex-wrap items-center gap-x-2 gap-y-1 empty:hidden">
            {licence && <Badge icon={IdCard}>{licence}</Badge>}
            {licence && college && <span className="max-sm:hidden">•</span>}
            {college}
          </p>
          <p>{[specialist.city || specialist.location, experience].filter(Boolean).join(" • ")}</p>
        </div>
      </Card>
      <Tabs
        label={name}
        value={tab}
        onChange={setTab}
        tabs={photos.length > 0 ? tabs : tabs.slice(0, 2)}
        className="-mx-1 shrink-0"
      />
      {tab === "video" && <ProfileVideos specialist={specialist} />}
      {tab === "curriculum" && <ProfileCurriculum specialist={specialist} />}
      {tab === "clinic" && (
        <TitledCard className="text-sm" title={t("doctordirectorymod_instalaciones_del_consultorio_centro")}>
          <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
            {photos.map((photo, place) => (
              <img
                key={place}
                src={photo}
                alt={`Instalaciones ${place + 1}`}
                loading="lazy"
                referrerPolicy="no-referrer"
                className="aspect-video w-full rounded-lg bg-sunken object-cover"
              />
            ))}
          </div>
        </TitledCard>
      )}
      <div className="flex flex-col-reverse gap-2 sm:flex-row sm:justify-end">
        <Button variant="ghost" onClick={onClose}>
          {t("patient_close")}
        </Button>
        <ContactButtons {...contact} />
      </div>
    </FullScreenPage>
  );
}
