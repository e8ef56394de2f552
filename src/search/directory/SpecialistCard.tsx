import { CirclePlay, Clock, Languages, MapPin } from "lucide-react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { IconLine } from "@/ui/IconLine";
import type { DirectorySpecialist } from "./api";
import { ContactButtons, type ContactButtonsProps } from "./ContactButtons";
import { SpecialistPhoto } from "./SpecialistPhoto";
import { availabilityOf } from "./specialists";

interface SpecialistCardProps extends ContactButtonsProps {
  specialist: DirectorySpecialist;
  onProfile: () => void;
}

export function SpecialistCard({ specialist, onProfile, ...contact }: SpecialistCardProps) {
  const { t, language } = useI18n();
  const { experience_years: years, bio } = specialist;
  const availability = availabilityOf(specialist);

  return (
    <li className="flex flex-col gap-3 rounded-xl border border-line bg-surface p-4 text-sm shadow-sm sm:p-5">
      <div className="flex gap-4">
        <SpecialistPhoto specialist={specialist} verifiedLabel={t("status_verified")} />
        <div className="min-w-0 wrap-break-word">
          <h2 className="text-base font-bold">{specialist.full_name}</h2>
          <p className="font-semibold text-brand">{translateSpecialty(specialist.specialty, language, t)}</p>
          {years !== undefined && (
            <p className="text-xs text-muted">{`${years} ${t("doctordirectorymod_anos_exp")}`}</p>
          )}
        </div>
      </div>
      {bio && (
        <p dir="auto" className="line-clamp-2 text-muted">
          {bio}
        </p>
      )}
      <div className="flex flex-wrap items-center gap-x-4 gap-y-1.5">
        <IconLine icon={MapPin}>{specialist.city || specialist.location}</IconLine>
        <IconLine icon={Languages}>{specialist.languages || t("step1personal_espanol")}</IconLine>
        {availability && (
          <Badge tone="success" icon={Clock}>
            {availability}
          </Badge>
        )}
      </div>
      <div className="mt-auto flex flex-wrap gap-2 pt-1 *:grow *:px-3">
        <Button variant="soft" icon={CirclePlay} onClick={onProfile} className="w-full">
          {t("doctordirectorymod_ver_perfil_videos_y_curriculum")}
        </Button>
        <ContactButtons {...contact} />
      </div>
    </li>
  );
}
