/*
 * Offers everything that can be done for one person, as a row of buttons that becomes a grid on a
 * phone. There are two sorts: some open a sheet by its kind, others fold a list of the card in or
 * out. Both only report to the parent, which owns the sheet and the open flags; the invitation
 * button instead works on its own with the panel's access.
 */
import { CalendarRange, Images, MapPin, PhoneCall, Settings2, Tablet, UsersRound, Video } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Chevron } from "@/ui/Chevron";
import type { FamilyPanelEntry } from "../care/api";
import { InviteButton } from "../care/InviteButton";
import type { SheetKind } from "../care/PersonSheet";
import type { FamilyPanel } from "../care/useFamilyPanel";
import type { PersonList } from "../care/usePersonLists";

/**
 * `open` and `onToggle` belong together: the parent must feed each toggle back through `open`, or
 * the button's expanded state and the list won't change.
 */
export interface PersonActionsProps {
  panel: FamilyPanel;
  person: FamilyPanelEntry;
  open: Record<PersonList, boolean>;
  onToggle: (list: PersonList) => void;
  onOpenSheet: (kind: SheetKind) => void;
}

/**
 * Shared by all the buttons. It is spread first, so a prop written after it wins: the map button
 * ends up "soft" although `look` says "secondary".
 */
const look = {
  variant: "secondary",
  size: "sm",
  className:
    "min-h-11 max-sm:min-h-13 max-sm:justify-start max-sm:px-2.5 max-sm:text-start max-sm:leading-tight",
} as const;

export function PersonActions({ panel, person, open, onToggle, onOpenSheet }: PersonActionsProps) {
  const { t } = useI18n();
  // Both come from the polled entry, so buttons can appear or go while the card is on screen.
  const { has_kiosk, location_sharing } = person;
  // Builds the props of a button that opens a sheet; the parent adds the person to the kind.
  const opens = (kind: SheetKind) => ({ ...look, onClick: () => onOpenSheet(kind) });
  // Builds the props of a folding button. `aria-expanded` tells screen readers whether the list is
  // open.
  const toggles = (list: PersonList) => ({
    ...look,
    "aria-expanded": open[list],
    onClick: () => onToggle(list),
  });

  // Connecting a kiosk is the one "primary" button, and just until there is a kiosk; then the same
  // button opens the same sheet under the label for managing it. Settings and calls need a kiosk,
  // and the map needs shared location.
  return (
    <div className="grid grid-cols-2 gap-2 border-t pt-4 sm:flex sm:flex-wrap large-text:grid-cols-1">
      {location_sharing && (
        <Button {...opens("map")} variant="soft" icon={MapPin}>
          {t("loc_see")}
        </Button>
      )}
      <Button {...toggles("week")} icon={CalendarRange}>
        {t("fcare_see_week")}
        <Chevron />
      </Button>
      <Button {...opens("link")} variant={has_kiosk ? "secondary" : "primary"} icon={Tablet}>
        {t(has_kiosk ? "fcare_kiosk_manage" : "fcare_kiosk_connect")}
      </Button>
      <Button {...opens("call")} variant="soft" icon={Video}>
        {t("fcall_button")}
      </Button>
      <Button {...opens("photos")} icon={Images}>
        {t("fphotos_button")}
      </Button>
      {has_kiosk && (
        <>
          <Button {...opens("settings")} icon={Settings2}>
            {t("kset_button")}
          </Button>
          <Button {...toggles("calls")} icon={PhoneCall}>
            {t("fcalls_button")}
            <Chevron />
          </Button>
        </>
      )}
      <Button {...toggles("caregivers")} icon={UsersRound}>
        {t("fcare_who_cares")}
        <Chevron />
      </Button>
      <InviteButton {...look} access={panel.access} person={person} />
    </div>
  );
}
