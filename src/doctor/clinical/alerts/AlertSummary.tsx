import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Facts } from "@/ui/Facts";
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
  const facts = [
    { label: t("medalerts_field_name"), value: alert.name },
    { label: t("medalerts_field_topic"), value: alert.topic },
    { label: t("medalerts_info_type"), value: <span className="flex flex-wrap gap-1.5">{types}</span> },
    { label: t("medalerts_frequency"), value: alertFrequencyLabel(t, alert.frequency) },
    { label: t("medalerts_sources"), value: alertSourceLabel(t, alert.source) },
  ];

  return (
    <TitledCard title={title}>
      <Facts facts={facts} missing="-" className="space-y-3" />
      {children}
    </TitledCard>
  );
}
