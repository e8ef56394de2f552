import type { FamilyPanelEntry } from "../care/api";
import type { SheetKind } from "../care/PersonSheet";
import type { FamilyPanel } from "../care/useFamilyPanel";

/** What the app can do without anybody to look after. */
export interface AccountProps {
  panel: FamilyPanel;
  onKioskCode: (code: string) => void;
  onLogout: () => void;
}

export interface TabProps extends AccountProps {
  person: FamilyPanelEntry;
  onOpenSheet: (kind: SheetKind) => void;
  /** The caregiver no longer looks after this person. */
  onLeft: () => void;
}
