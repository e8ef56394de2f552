/*
 * Draws the head of the file: initials with a status mark, name and badge, ways of contact, and
 * the numbers that identify it. Two lists are prepared first, contacts and numbers, with a
 * fallback text wherever a field is missing or empty, so that no entry is blank. The record
 * helpers supply the derived values, and the only action is the optional button to the doctor's
 * own profile.
 */
import { ArrowUpRight, type LucideIcon, Mail, MapPin, Phone, Stethoscope } from "lucide-react";
import { useNavigate } from "react-router";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import {
  licenceOf,
  registrationOf,
  statusOf,
  type VerificationRecord,
  verificationDoctorName,
  verificationInitials,
  verificationLocation,
} from "./record";
import { STATUSES } from "./statuses";
import { VerificationStatusBadge } from "./VerificationStatusBadge";

interface RecordSummaryProps {
  /**
   * Review sets this when it was given a way back, and it decides nothing but the profile button.
   */
  record: VerificationRecord;
  /** The doctor reads it, and may go on to the profile. */
  ownFile: boolean;
}

export function RecordSummary({ record, ownFile }: RecordSummaryProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  // One status feeds both the mark on the initials and the badge beside the name, so the two can't
  // disagree.
  const status = statusOf(record);
  // The icon is renamed with a capital because JSX would take a lower-case name for an HTML
  // element.
  const { icon: Mark, ink } = STATUSES[status];
  // The order is fixed and two texts could be equal, so the list uses the position as its key.
  const contacts: [LucideIcon, string][] = [
    [Stethoscope, record.specialty || t("doctoronboarding_medicina_general")],
    [Mail, record.email || t("doctorprofile_sin_correo")],
    [Phone, record.phone || t("doctorprofile_sin_telefono")],
    [MapPin, verificationLocation(record, t)],
  ];
  // The college number falls back to the licence before it admits that none was given. The file
  // number keeps the first 8 characters of the id: 1234567890 becomes 12345678 after the prefix,
  // and a file without an id shows the prefix alone.
  const numbers: [TextKey, string][] = [
    ["verificationdetail_licencia", licenceOf(record) || t("status_pending")],
    [
      "verificationdetail_n_colegiado",
      registrationOf(record) || licenceOf(record) || t("verificationdetail_no_aportado"),
    ],
    ["verificationdetail_colegio", record.professional_college || t("not_specified")],
    ["verificationdetail_expediente", t("verificationdetail_med") + String(record.id ?? "").slice(0, 8)],
  ];

  return (
    <Card className="flex flex-wrap items-start gap-x-5 gap-y-4 p-4 sm:p-6">
      <span
        aria-hidden
        className="relative grid size-16 shrink-0 place-items-center rounded-lg bg-brand-soft text-xl font-bold text-brand sm:size-20 sm:text-2xl"
      >
        {verificationInitials(record)}
        <Mark size={26} className={classes("absolute -end-2 -bottom-2 rounded-full bg-surface p-0.5", ink)} />
      </span>
      <div className="flex min-w-0 flex-1 basis-64 flex-col gap-2.5">
        <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
          <h1 className="min-w-0 text-xl font-bold wrap-break-word sm:text-2xl">
            <bdi>{verificationDoctorName(record, t)}</bdi>
          </h1>
          <VerificationStatusBadge status={status} />
        </div>
        <ul className="flex flex-wrap gap-x-5 gap-y-1 text-sm">
          {contacts.map(([Icon, text], place) => (
            <li key={place} className="flex min-w-0 items-center gap-1.5">
              <Icon size={16} aria-hidden className="shrink-0 text-muted" />
              <bdi className="min-w-0 wrap-anywhere">{text}</bdi>
            </li>
          ))}
        </ul>
        <ul className="flex flex-wrap gap-x-2 gap-y-0.5 text-xs text-muted max-sm:flex-col">
          {numbers.map(([label, text]) => (
            <li key={label} className="wrap-anywhere sm:not-last:after:ms-2 sm:not-last:after:content-['•']">
              {t(label)} <bdi className="font-semibold text-ink">{text}</bdi>
            </li>
          ))}
        </ul>
      </div>
      {ownFile && (
        <Button variant="secondary" onClick={() => navigate("/doctor/profile")}>
          {t("view_doctor_profile")}
          <ArrowUpRight size={16} aria-hidden className="shrink-0 rtl:-scale-x-100" />
        </Button>
      )}
    </Card>
  );
}
