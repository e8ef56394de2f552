/*
 * Gives the first look at a person: urgent alerts on top, then status and day, two large buttons,
 * and the week folded below. Data and callbacks come from the parent and the component has no
 * state. Taking an alert goes to the panel, which marks it as handled while the request is still
 * running.
 */
import { Images, MapPin, Video } from "lucide-react";
import { firstNameOf } from "@/core/names";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chevron } from "@/ui/Chevron";
import type { FamilyAlert } from "../care/api";
import { DayTiles } from "../care/DayTiles";
import { batteryChip, checkinChip, kioskChip, zoneChip } from "../care/personStatus";
import { StatusChips } from "../care/StatusChips";
import { UrgentAlerts } from "../care/UrgentAlerts";
import { WeekSummary } from "../care/WeekSummary";
import type { TabProps } from "./tabProps";

/**
 * The week's load and its open flag both belong to the parent: folding here only calls
 * `onToggleWeek`, and the parent must change `weekOpen` in return.
 */
interface HomeTabProps extends TabProps {
  alerts?: FamilyAlert[];
  week: Load<string[]>;
  weekOpen: boolean;
  onToggleWeek: () => void;
}

/**
 * Unlike the dashboard card, this leaves out the chips for alerts and version.
 */
const CHIPS = [kioskChip, batteryChip, checkinChip, zoneChip];
/**
 * Lets the two buttons share a row at equal width and wrap when it is too narrow for both. The
 * last class enlarges the icon, which must be a direct child of the button.
 */
const large = "min-h-24 flex-1 basis-32 flex-col [&>svg]:size-7";

export function HomeTab({ panel, person, alerts, week, weekOpen, onToggleWeek, onOpenSheet }: HomeTabProps) {
  const { t } = useI18n();
  // Chooses the second button's icon, sheet and label together, so they can't disagree: the map
  // when location is shared, else the photos. With the map shown here, photos are still reached
  // from the family tab.
  const located = person.location_sharing;
  return (
    <>
      <UrgentAlerts alerts={alerts} onTake={panel.takeAlert} />
      <Card className="flex flex-col gap-3 p-4">
        <StatusChips person={person} rules={CHIPS} outdated={panel.outdated} />
        <DayTiles person={person} outdated={panel.outdated} />
      </Card>
      <div className="flex flex-wrap gap-3">
        <Button icon={Video} onClick={() => onOpenSheet("call")} className={large}>
          {t("fcall_button")}
        </Button>
        <Button
          variant="secondary"
          icon={located ? MapPin : Images}
          onClick={() => onOpenSheet(located ? "map" : "photos")}
          className={large}
        >
          {t(located ? "loc_see" : "fphotos_button")}
        </Button>
      </div>
      <Card>
        <button
          type="button"
          aria-expanded={weekOpen}
          onClick={onToggleWeek}
          className="flex min-h-16 w-full items-center justify-between gap-3 rounded-xl px-4 py-2 text-start font-bold"
        >
          {t("fam_week", { name: firstNameOf(person.name) })}
          <Chevron />
        </button>
        {weekOpen && (
          <div className="px-4 pb-4">
            <WeekSummary week={week} />
          </div>
        )}
      </Card>
    </>
  );
}
