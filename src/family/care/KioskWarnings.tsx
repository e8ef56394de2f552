import { TriangleAlert } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { FamilyPanelEntry } from "./api";
import { kioskWarnings } from "./personStatus";

export function KioskWarnings({ person }: { person: FamilyPanelEntry }) {
  const { t } = useI18n();
  const warnings = kioskWarnings(person);
  if (warnings.length === 0) return null;
  return (
    <ul className="space-y-2 rounded-lg border border-warning-line bg-warning-soft p-3.5">
      {warnings.map((warning) => (
        <li key={warning} className="flex gap-2.5 text-xs">
          <TriangleAlert size={18} aria-hidden className="shrink-0 text-warning" />
          {t(warning)}
        </li>
      ))}
    </ul>
  );
}
