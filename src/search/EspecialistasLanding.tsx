import { CalendarDays, CalendarSearch, ShieldCheck, Video } from "lucide-react";
import type { PatientBarProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { Notice } from "@/ui/Notice";
import { Screen } from "@/ui/Screen";
import { OptionCard } from "./frame/OptionCard";
import { PatientFrame } from "./frame/PatientFrame";

interface EspecialistasLandingProps extends PatientBarProps {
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
      <Screen
        title={t("land_connect_specialist")}
        subtitle={t("land_choose_option")}
        onBack={onBack}
        maxWidth="5xl"
        className="gap-5"
        actions={
          onMyAppointments && (
            <Button variant="soft" icon={CalendarDays} onClick={onMyAppointments}>
              {t("my_appointments")}
            </Button>
          )
        }
      >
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
      </Screen>
    </PatientFrame>
  );
}
