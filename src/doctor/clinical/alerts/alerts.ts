import { DEVICE_LOCALE, parseServerTime } from "@/core/dates";
import { parseStored } from "@/core/storage";
import type { TextKey, Translate } from "@/i18n/lookup";
import type { AlertReference, AlertResult, AlertSettings, MedicalAlert } from "./api";

/** The router state that the screen opens with. */
export interface AlertsEntry {
  create?: boolean;
  tab?: "config";
}

// The ids are Spanish words, and the backend stores them as they stand.
type Table = readonly { id: string; name: TextKey }[];

export const AlertInfoTypes = [
  { id: "Tratamientos", name: "medalerts_type_treatments", text: "medalerts_type_treatments_sub" },
  { id: "Estudios clínicos", name: "medalerts_type_trials", text: "medalerts_type_trials_sub" },
  { id: "Guías y estudios", name: "medalerts_type_guides", text: "medalerts_type_guides_sub" },
  { id: "Diagnóstico", name: "medalerts_type_diagnosis", text: "medalerts_type_diagnosis_sub" },
] as const;

export const AlertFrequencies: Table = [
  { id: "En el momento", name: "medalerts_freq_now" },
  { id: "Diario", name: "medalerts_freq_daily" },
  { id: "Semanal", name: "medalerts_freq_weekly" },
  { id: "Mensual", name: "medalerts_freq_monthly" },
];

export const AlertSources: Table = [
  { id: "all", name: "medalerts_source_all" },
  { id: "Buscador Telau", name: "medalerts_source_telau" },
  { id: "Buscador Universal", name: "medalerts_source_universal" },
];

export const NEW_ALERT = {
  name: "",
  topic: "",
  info_type: "Tratamientos",
  frequency: "En el momento",
  source: "all",
};
export type AlertDraft = typeof NEW_ALERT;

/** An id that the table doesn't know is shown as it is. */
const labelIn =
  (table: Table) =>
  (t: Translate, id = "") => {
    const entry = table.find((row) => row.id === id.trim());
    return entry ? t(entry.name) : id;
  };

export const alertTypeLabel = labelIn(AlertInfoTypes);
export const alertFrequencyLabel = labelIn(AlertFrequencies);
export const alertSourceLabel = labelIn(AlertSources);

export const typesOf = ({ info_type, infoType }: AlertSettings) =>
  (info_type || infoType || "").split(",").filter(Boolean);

export const alertTypesLabel = (t: Translate, alert: AlertSettings) =>
  typesOf(alert)
    .map((id) => alertTypeLabel(t, id))
    .join(", ");

/** In the order of choosing. The last one stays. */
export function withTypeToggled(draft: AlertDraft, id: string): AlertDraft {
  const types = typesOf(draft);
  const next = types.includes(id) ? types.filter((other) => other !== id) : [...types, id];
  return next.length > 0 ? { ...draft, info_type: next.join(",") } : draft;
}

type Activity = "all" | "active" | "inactive";

export interface AlertFilter {
  tab: Activity;
  status: Activity;
  search: string;
}

export const NO_FILTER: AlertFilter = { tab: "all", status: "all", search: "" };

export function alertsPassing(alerts: MedicalAlert[], { tab, status, search }: AlertFilter): MedicalAlert[] {
  const words = search.trim() && search.toLowerCase();
  return alerts.filter(
    ({ is_active, name = "", topic = "" }) =>
      ![tab, status].includes(is_active ? "inactive" : "active") &&
      [name, topic].some((text) => text.toLowerCase().includes(words)),
  );
}

/** References that can't be read are none: the summary is still worth reading. */
export function referencesOf({ references }: AlertResult): AlertReference[] {
  const list = typeof references === "string" ? parseStored<AlertReference[]>(references) : references;
  return Array.isArray(list) ? list.filter((reference) => reference && typeof reference === "object") : [];
}

export const dayOf = ({ created_at }: { created_at?: string }) =>
  parseServerTime(created_at)?.toLocaleDateString(DEVICE_LOCALE);
