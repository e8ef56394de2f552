export interface KioskPairingApprovalProps {
  apiUrl: string;
  /** "Bearer " and the session token: approving is done by the account itself. */
  authorization: string;
  code: string;
  allowSelf?: boolean;
  selfName?: string;
  onClose: () => void;
}

export function KioskPairingApproval(_props: KioskPairingApprovalProps) {
  return null;
}
