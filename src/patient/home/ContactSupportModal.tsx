import { NotYetBuilt } from "./NotYetBuilt";

export interface ContactSupportModalProps {
  isOpen: boolean;
  onClose: () => void;
}

export function ContactSupportModal(props: ContactSupportModalProps) {
  return <NotYetBuilt {...props} titleKey="patient_contact_support" />;
}
