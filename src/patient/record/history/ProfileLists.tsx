import { HeartPulse, Pill, TriangleAlert } from "lucide-react";
import { type DocumentFactSet, groupBySource } from "@/health/facts";
import { splitItems } from "@/health/freeText";
import type { PatientProfile } from "@/health/patientProfile";
import { medicationNamesOf } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { SourceLine } from "@/patient/assistant/SourceLine";
import { TitledCard } from "@/ui/TitledCard";
import { Chips } from "./Chips";

interface ProfileListsProps {
  profile: PatientProfile;
  facts?: DocumentFactSet;
}

/** Allergies, conditions and medicines; the conditions with the documents that name them. */
export function ProfileLists({ profile, facts }: ProfileListsProps) {
  const { t } = useI18n();
  const conditions = splitItems(profile.chronic_conditions, { at: "commas" });
  const lists = [
    {
      title: "known_allergies",
      icon: TriangleAlert,
      tone: "danger",
      items: splitItems(profile.allergies, { at: "commas" }),
    },
    { title: "chronic_diseases", icon: HeartPulse, tone: "warning", items: conditions },
    { title: "current_medication", icon: Pill, tone: "brand", items: medicationNamesOf(profile) },
  ] as const;

  return (
    <div className="grid grid-cols-[repeat(auto-fit,minmax(min(15rem,100%),1fr))] gap-4">
      {lists.map(({ title, icon, tone, items }) => (
        <TitledCard key={title} title={t(title)} icon={icon} tone={tone}>
          {items.length > 0 ? (
            <Chips items={items} tone={tone} />
          ) : (
            <p className="text-sm text-muted">{t("medicalhistory_no_registradas")}</p>
          )}
          {items === conditions &&
            facts &&
            groupBySource(conditions, facts).map(({ source, items }, place) =>
              source ? (
                <SourceLine key={place} label={items.join(", ")} sources={[source]} />
              ) : (
                <p key={place} className="text-xs text-muted">
                  <bdi>{items.join(", ")}</bdi>: {t("docfacts_profile_only")}
                </p>
              ),
            )}
        </TitledCard>
      ))}
    </div>
  );
}
