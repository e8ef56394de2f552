import { firstNameOf } from "@/core/names";
import type { BackendAccess } from "@/core/request";
import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";
import { FamilyVideoCall } from "../calls/sheets";
import { KioskLinkModal } from "../KioskLinkModal";
import { accessFor, type FamilyPanelEntry } from "./api";

const KioskSettingsModal = sheetOnDemand(
  async () => (await import("../kiosk/KioskSettingsModal")).KioskSettingsModal,
);
const FamilyPhotosModal = sheetOnDemand(
  async () => (await import("../photos/FamilyPhotosModal")).FamilyPhotosModal,
);
const FamilyLocationModal = sheetOnDemand(
  async () => (await import("../location/FamilyLocationModal")).FamilyLocationModal,
);

export type SheetKind = "link" | "call" | "settings" | "photos" | "map";

export interface OpenSheet {
  kind: SheetKind;
  /** Whom it was opened for: it stays theirs, whatever the list does meanwhile. */
  person: FamilyPanelEntry;
}

/** What a caregiver opens for one person. Only linking a device is done in that person's name. */
export function PersonSheet({
  kind,
  person,
  access,
  onClose,
}: OpenSheet & { access: BackendAccess; onClose: () => void }) {
  const sheet = { ...access, onClose };
  switch (kind) {
    case "link":
      return <KioskLinkModal isOpen {...accessFor(access, person.patient_id)} onClose={onClose} />;
    case "call":
      return <FamilyVideoCall {...sheet} mode="outgoing" patient={person} />;
    case "settings":
      return <KioskSettingsModal {...sheet} patient={person} />;
    case "photos":
      return <FamilyPhotosModal {...sheet} patient={person} />;
    case "map":
      return <FamilyLocationModal {...sheet} patientId={person.patient_id} name={firstNameOf(person.name)} />;
  }
}
