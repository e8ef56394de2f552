import { HeartHandshake, type LucideIcon, UserRound, UserRoundPlus } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { type Load, shownOf } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { IconTile } from "@/ui/IconTile";
import { NotLoaded } from "@/ui/NotLoaded";
import { Spinner } from "@/ui/Spinner";
import type { FamilyPanelEntry } from "../care/api";
import type { KioskUser } from "./api";

interface WhoChoicesProps {
  people: Load<FamilyPanelEntry[]>;
  /** Without it, the own account is not offered. */
  selfLabel?: string;
  busy: boolean;
  error?: string;
  onApprove: (user: KioskUser) => void;
  onNew: () => void;
  onCancel: () => void;
}

export function WhoChoices({ people, selfLabel, busy, error, onApprove, onNew, onCancel }: WhoChoicesProps) {
  const { t } = useI18n();
  const choice = (key: string, label: string, icon: LucideIcon, onClick: () => void) => (
    <button
      key={key}
      type="button"
      disabled={busy}
      onClick={onClick}
      className="flex min-h-18 items-center gap-3 rounded-lg border border-line-strong bg-surface py-3 ps-5 pe-3 text-start font-bold shadow-sm transition-colors enabled:hover:border-brand disabled:opacity-50"
    >
      <span className="min-w-0 flex-1 wrap-break-word">{label}</span>
      <IconTile icon={icon} />
    </button>
  );
  const waiting = (text: string) => (
    <p role="status" className="flex min-h-12 items-center justify-center gap-2 text-sm text-muted">
      <Spinner />
      {text}
    </p>
  );

  return (
    <div className="flex flex-col gap-3">
      <h2 className="text-2xl font-bold tracking-tight">{t("kqr_who_title")}</h2>
      <p className="mb-2 text-sm text-muted">{t("kqr_who_text")}</p>
      {people.status === "loading" && waiting("…")}
      {/* Without it, somebody would make a second account for a relative who has one. */}
      {people.status === "failed" && <NotLoaded onRetry={people.reload} />}
      {shownOf(people)?.map(({ patient_id: patientId, name }) =>
        choice(patientId, name || t("kqr_someone"), HeartHandshake, () => onApprove({ patientId })),
      )}
      {choice("new", t("kqr_new_person"), UserRoundPlus, onNew)}
      {selfLabel && choice("self", selfLabel, UserRound, () => onApprove("self"))}
      {busy && waiting(t("kqr_connecting"))}
      <FormError text={error} />
      <Button variant="ghost" onClick={onCancel}>
        {t("kqr_cancel")}
      </Button>
    </div>
  );
}
