import { type ReactNode, useState } from "react";
import type { PatientProfile } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { takeFocus } from "@/ui/display/takeFocus";
import { Tabs } from "@/ui/Tabs";
import { HealthOverview } from "../HealthOverview";
import type { FullHealthRecord } from "../overview/api";
import type { SectionId } from "../overview/sections";
import { mergedProfile, recordTabsOf } from "./recordTabs";

export interface FirstSection {
  label: string;
  content: ReactNode;
}

interface HistoryTabsProps {
  apiUrl: string;
  profile: Partial<PatientProfile>;
  data: FullHealthRecord;
  first?: FirstSection;
}

/** The whole record of somebody else, one section at a time. */
export function HistoryTabs({ apiUrl, profile: known, data, first }: HistoryTabsProps) {
  const { t } = useI18n();
  const [tab, setTab] = useState<SectionId | "first">(first ? "first" : "sh-conditions");
  const profile = mergedProfile(known, data);
  const tabs = recordTabsOf(data, profile).map(({ id, label, count }) => ({
    value: id,
    label: t(label),
    count,
  }));

  return (
    <section className="flex flex-col gap-2">
      <h2 ref={takeFocus} tabIndex={-1} className="text-xl font-bold outline-none">
        {t("ht_title")}
      </h2>
      <Tabs
        grid
        label={t("ht_title")}
        value={tab}
        onChange={setTab}
        tabs={first ? [{ value: "first", label: first.label }, ...tabs] : tabs}
        className="sticky top-0 z-10 -mx-1 bg-canvas py-2 low:static max-sm:large-text:static"
      />
      {tab === "first" ? (
        first?.content
      ) : (
        <HealthOverview apiUrl={apiUrl} authHeaders={{}} profile={profile} other preloaded={data} tab={tab} />
      )}
    </section>
  );
}
