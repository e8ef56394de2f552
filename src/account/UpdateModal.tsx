import type { Translate } from "@/i18n/lookup";

export interface UpdateModalProps {
  t: Translate;
  apiUrl: string;
}

export function UpdateModal(_props: UpdateModalProps) {
  return null;
}
