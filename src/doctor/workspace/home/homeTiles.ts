import {
  BellRing,
  BookOpenCheck,
  Calculator,
  CalendarDays,
  CalendarHeart,
  FileUp,
  Gauge,
  type LucideIcon,
  Mic,
  NotebookPen,
  NotebookText,
  ReceiptEuro,
  UsersRound,
} from "lucide-react";
import type { NavigateFunction } from "react-router";
import { writeSession } from "@/core/storage";
import type { Label, TextKey } from "@/i18n/lookup";
import { isFeatureEnabled } from "@/session/features";
import { EVIDENCE_QUESTION_KEY } from "@/session/healthDataInTab";
import type { Hue } from "@/ui/display/hue";
import type { OpenDoctorScreen } from "../frame/doctorScreens";

interface Tile {
  id: string;
  title: Label;
  icon: LucideIcon;
  hue: Hue;
}

/** Opens the screen of its id. */
interface HomeTile extends Tile {
  text: TextKey;
}

export const HomeTiles: readonly HomeTile[] = [
  { id: "patients", title: "dh2_c_patients", text: "dh2_c_patients_t", icon: UsersRound, hue: "blue" },
  { id: "agenda", title: "dh2_c_agenda", text: "dh2_c_agenda_t", icon: CalendarDays, hue: "teal" },
  { id: "search", title: "dh2_c_evidence", text: "dh2_c_evidence_t", icon: BookOpenCheck, hue: "violet" },
  { id: "scribe", title: "dh2_c_scribe", text: "dh2_c_scribe_t", icon: Mic, hue: "rose" },
  { id: "reports", title: "dh2_c_reports", text: "dh2_c_reports_t", icon: NotebookText, hue: "indigo" },
  { id: "upload", title: "dh2_c_upload", text: "dh2_c_upload_t", icon: FileUp, hue: "sky" },
  { id: "alerts", title: "dh2_c_treat", text: "dh2_c_treat_t", icon: BellRing, hue: "amber" },
  { id: "accounting", title: "dh2_c_account", text: "dh2_c_account_t", icon: ReceiptEuro, hue: "emerald" },
];

export type HomeToolId = "calc" | "prev" | "cons" | "soap";

/** What narrow windows offer besides: tools that open over the home. */
export const HomeTools: readonly (Tile & { id: HomeToolId })[] = [
  { id: "calc", title: "patienthome_calculadoras_cardio", icon: Calculator, hue: "cyan" },
  { id: "prev", title: "brand_telau_prevention", icon: CalendarHeart, hue: "green" },
  { id: "cons", title: "brand_telau_evidence", icon: Gauge, hue: "purple" },
  { id: "soap", title: { literal: "TELAU Scribe" }, icon: NotebookPen, hue: "orange" },
];

export function navigateHomeTile(id: string, onNavigate: OpenDoctorScreen, navigate: NavigateFunction) {
  if (id !== "alerts") onNavigate(id);
  else if (isFeatureEnabled("alerts")) void navigate("/notifications");
  else onNavigate("patients");
}

/** The evidence search starts from this question and removes it. */

export function askEvidenceQuestion(question: string, onNavigate: OpenDoctorScreen) {
  writeSession(EVIDENCE_QUESTION_KEY, question);
  onNavigate("search");
}
