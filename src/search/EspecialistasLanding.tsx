import { CalendarDays, CalendarSearch, ShieldCheck, Video } from "lucide-react";
import type { PatientBarProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { BackButton } from "@/ui/BackButton";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { Notice } from "@/ui/Notice";
import { OptionCard } from "./frame/OptionCard";
import { PatientFrame } from "./frame/PatientFrame";

export interface EspecialistasLandingProps extends PatientBarProps {
  onBack: () => void;
  onSelectVideo: () => void;
  onSelectPresencial: () => void;
  onMyAppointments?: () => void;
}

const STEPS = [
  { icon: CalendarSearch, title: "land_find_and_book", text: "land_search_book_easily" },
  { icon: Video, title: "land_get_care", text: "land_connect_by_video" },
] as const;

/** Where the search for care begins: a specialist, or a centre or pharmacy. */
export function EspecialistasLanding({
  onBack,
  onSelectVideo,
  onSelectPresencial,
  onMyAppointments,
  ...bar
}: EspecialistasLandingProps) {
  const { t } = useI18n();
  return (
    <PatientFrame bar={bar}>
      <div className="mx-auto flex max-w-5xl flex-col gap-5 px-4 pt-3 pb-12 sm:px-6 lg:pt-6">
        <div className="flex flex-wrap items-center justify-between gap-2">
          <BackButton onClick={onBack} />
          {onMyAppointments && (
            <Button variant="soft" icon={CalendarDays} onClick={onMyAppointments}>
              {t("my_appointments")}
            </Button>
          )}
        </div>
        <header className="lg:mb-2 lg:text-center">
          <h1 className="text-2xl font-bold tracking-tight text-balance lg:text-3xl">
            {t("land_connect_specialist")}
          </h1>
          <p className="mt-1.5 text-sm text-muted lg:text-base">{t("land_choose_option")}</p>
        </header>
        <div className="grid grid-cols-1 gap-5 lg:grid-cols-2">
          <OptionCard
            number={1}
            title="land2_spec_title"
            text="land2_spec_desc"
            points={["land2_spec_b1", "land2_spec_b2", "land2_spec_b3"]}
            picture="/images/video-call.png"
            action="land2_spec_cta"
            onSelect={onSelectVideo}
          />
          <OptionCard
            number={2}
            title="land2_centers_title"
            text="land2_centers_desc"
            points={["land2_centers_b1", "land2_centers_b2", "land2_centers_b3"]}
            picture="/images/encontrar.png"
            action="land2_centers_cta"
            onSelect={onSelectPresencial}
          />
        </div>
        <Notice tone="success" icon={ShieldCheck}>
          <strong>{t("land_safe_confidential")}</strong> {t("land_doctors_verified")}
        </Notice>
        <h2 className="mt-2 text-lg font-bold">{t("land_how_it_works")}</h2>
        <div className="-mt-2 grid grid-cols-1 gap-3 sm:grid-cols-2 lg:gap-5">
          {STEPS.map(({ icon, title, text }) => (
            <Card key={title} className="py-1">
              <ListRow start={<IconTile icon={icon} />} title={t(title)} text={t(text)} />
            </Card>
          ))}
        </div>
      </div>
    </PatientFrame>
  );
}
