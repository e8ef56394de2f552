import { personOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

const KioskLinkPage = sheetOnDemand(async () => (await import("./kiosk/KioskLinkPage")).KioskLinkPage);

interface KioskLinkModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

/** Links a kiosk to the account that the headers name. Every opening starts without a code. */
export function KioskLinkModal({ isOpen, ...props }: KioskLinkModalProps) {
  return isOpen && <KioskLinkPage key={personOf(props.authHeaders)} {...props} />;
}
