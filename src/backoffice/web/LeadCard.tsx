/*
 * Shows one enquiry from the website with its sender, details, message and ways to answer, and
 * lets the reader change its status. The card holds no state: a choice in the select goes to
 * onStatus, and the new value shows once the parent passes it back. Missing parts are left out
 * rather than filled with a placeholder.
 */
import { Mail, Phone } from "lucide-react";
import { telephoneLink } from "@/core/addresses";
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { SelectField } from "@/ui/fields/SelectField";
import { mailLink, momentText } from "../frame/entries";
import { LEAD_STATUSES, type LeadStatus, type WebLead } from "./api";

interface LeadCardProps {
  lead: WebLead;
  /**
   * Passed beside the lead and not read from it, so the parent decides which status is on show.
   */
  status: LeadStatus;
  onStatus: (status: LeadStatus) => void;
}

const link =
  "flex min-h-9 min-w-0 items-center gap-2 text-sm font-semibold wrap-anywhere text-brand underline-offset-4 hover:underline";

export function LeadCard({ lead, status, onStatus }: LeadCardProps) {
  const { t, locale } = useI18n();
  const { kind, message, email, phone } = lead;
  // Joins what is given: name and organization give "Ana · Clinic", one alone stands without the
  // dot. The same text names the hidden label of the select, which tells the selects of several
  // cards apart.
  const who = [lead.name, lead.organization].filter(Boolean).join(" · ");
  // The raw kind goes along as the second argument beside its translation key. Empty parts are
  // filtered out where the line is joined, so no stray dots remain.
  const about = [
    kind && t(backendKey(`web_leads_kind_${kind}`), kind),
    momentText(lead.created_at, locale),
    lead.language?.toUpperCase(),
  ];

  // The ring marks a lead only while its status is "new", and goes as soon as another is passed
  // in.
  return (
    <Card className={classes("flex flex-col gap-3 p-4 sm:p-5", status === "new" && "ring-2 ring-brand-line")}>
      <div className="flex flex-wrap items-start gap-x-4 gap-y-2">
        <div className="min-w-0 flex-1 basis-56">
          <h2 className="text-base font-bold wrap-break-word">
            <bdi>{who}</bdi>
          </h2>
          <p className="text-xs text-muted">{about.filter(Boolean).join(" · ")}</p>
        </div>
        <SelectField
          label={who}
          labelHidden
          value={status}
          onChange={onStatus}
          options={LEAD_STATUSES.map((value) => ({ value, label: t(`web_leads_status_${value}`) }))}
          className="w-48"
        />
      </div>
      {message && (
        <p dir="auto" className="rounded-md bg-canvas p-3 text-sm whitespace-pre-line wrap-anywhere">
          {message}
        </p>
      )}
      <div className="flex flex-wrap gap-x-6">
        {email && (
          <a dir="ltr" href={mailLink(email)} className={link}>
            <Mail size={16} aria-hidden className="shrink-0" />
            {email}
          </a>
        )}
        {phone && (
          <a dir="ltr" href={telephoneLink(phone)} className={link}>
            <Phone size={16} aria-hidden className="shrink-0" />
            {phone}
          </a>
        )}
      </div>
    </Card>
  );
}
