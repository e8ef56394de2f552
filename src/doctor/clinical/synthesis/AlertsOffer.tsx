import { BellPlus, Plus } from "lucide-react";
import { useState } from "react";
import { useNavigate } from "react-router";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chevron } from "@/ui/Chevron";
import { IconTile } from "@/ui/IconTile";
import type { AlertsEntry } from "../alerts/alerts";

/** The way from one search to a standing one. */
export function AlertsOffer() {
  const { t } = useI18n();
  const navigate = useNavigate();
  const [unfolded, setUnfolded] = useState(false);
  const open = (state: AlertsEntry) => void navigate("/notifications", { state });

  return (
    <Card>
      <button
        type="button"
        aria-expanded={unfolded}
        onClick={() => setUnfolded(!unfolded)}
        className="flex w-full items-center gap-3 rounded-xl p-4 text-start sm:p-6"
      >
        <IconTile icon={BellPlus} tone="teal" className="max-sm:large-text:hidden" />
        <span className="min-w-0 flex-1">
          <span className="block font-bold">{t("medalerts_create_title")}</span>
          <span className="block text-sm text-muted">{t("medalerts_create_sub")}</span>
        </span>
        <Chevron />
      </button>
      {unfolded && (
        <div className="flex flex-col gap-2 border-t border-line p-4 sm:p-6">
          <p className="mb-2 text-sm">{t("srch_alerts_hint")}</p>
          <Button variant="soft" icon={Plus} onClick={() => open({ create: true })}>
            {t("medalerts_new")}
          </Button>
          <Button variant="secondary" onClick={() => open({ tab: "config" })}>
            {t("medalerts_see_my_alerts")}
          </Button>
        </div>
      )}
    </Card>
  );
}
