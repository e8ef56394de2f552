import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { TitledCard } from "@/ui/TitledCard";
import { alertFrequencyLabel, alertSourceLabel, alertTypeLabel, typesOf } from "./alerts";
import type { AlertSettings } from "./api";

interface AlertSummaryProps {
  title: string;
  alert: AlertSettings;
  children?: ReactNode;
}

export function AlertSummary({ title, alert, children }: AlertSummaryProps) {
  const { t } = useI18n();
  const types = typesOf(alert).map((id) => (
    <Badge key={id} tone="brand">
      {alertTypeLabel(t, id)}
    </Badge>
  ));
  const rows: [TextKey, ReactNode][] = [
    ["medalerts_field_name", alert.name || "-"],
    ["medalerts_field_topic", alert.topic || "-"],
    ["medalerts_info_type", types],
    ["medalerts_frequency", alertFrequencyLabel(t, alert.frequency)],
    ["medalerts_sources", alertSourceLabel(t, alert.source)],
  ];

  return (
    <TitledCard title={title}>
      <dl className="space-y-3">
        {rows.map(([name, value]) => (
          <div key={name}>
            <dt className="text-xs text-muted">{t(name)}</dt>
            <dd className="mt-0.5 flex flex-wrap gap-1.5 text-sm font-semibold wrap-anywhere">{value}</dd>
          </div>
        ))}
      </dl>
      {children}
    </TitledCard>
  );
}
