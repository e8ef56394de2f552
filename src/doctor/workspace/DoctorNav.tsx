import { useNavigate } from "react-router";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import type { OpenDoctorScreen } from "./doctorScreens";
import type { DoctorProfileRecord } from "./useDoctorProfile";

export interface DoctorNavProps extends Partial<BackendAccess> {
  /** The id of the lit item. */
  active: string;
  /** Without it, screens open through the address. */
  onNavigate?: OpenDoctorScreen;
  onLogout?: () => void;
  doctorProfile?: DoctorProfileRecord;
  /** Also shows the compact header in narrow windows. */
  mobile?: boolean;
}

const ITEMS = [
  ["home", "dnav_home"],
  ["patients", "dnav_patients"],
  ["agenda", "dnav_agenda"],
  ["upload", "dnav_upload"],
  ["reports", "dnav_reports"],
  ["accounting", "dnav_accounting"],
  ["more", "dnav_more"],
] as const;

/** The portal's navigation. */
export function DoctorNav({ active, onNavigate }: DoctorNavProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const open = onNavigate ?? ((id: string) => void navigate("/medico", { state: { doctorScreen: id } }));
  return (
    <nav className="flex gap-4 overflow-x-auto border-b border-line bg-surface p-4">
      {ITEMS.map(([id, label]) => (
        <button
          key={id}
          type="button"
          aria-current={id === active ? "page" : undefined}
          onClick={() => open(id)}
        >
          {t(label)}
        </button>
      ))}
    </nav>
  );
}
