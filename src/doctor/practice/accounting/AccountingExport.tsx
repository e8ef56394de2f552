/*
 * Offers the export periods in a menu and downloads the chosen one as a spreadsheet, with the
 * button showing progress meanwhile.
 */
import { Download } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { ActionMenu } from "@/ui/layers/ActionMenu";
import { downloadSpreadsheet } from "./api";
import { exportPeriods } from "./exportPeriods";

/** Downloads the books of a period as a spreadsheet. */
export function AccountingExport(access: BackendAccess) {
  const { t } = useI18n();
  const download = useAction(access, downloadSpreadsheet, {
    failure: { otherwise: "acc_export_error", detail: "ignored" },
  });
  // Labels are made when the menu is drawn, dates when an item is pressed, and the two are matched
  // by position. So exportPeriods must return the same periods in the same order on any day. Drawn
  // on 31 March and pressed on 1 April, an item uses dates reckoned from 1 April.
  return (
    <ActionMenu
      heading={t("acc_export_period")}
      actions={exportPeriods(new Date()).map(({ id }, place) => ({
        label: t(`acc_export_${id}`),
        // The panel may have been drawn before midnight.
        run: () => download.run(exportPeriods(new Date())[place]!),
      }))}
      className="max-sm:flex-1"
      button={(opener) => (
        <Button
          {...opener}
          variant="secondary"
          size="sm"
          icon={Download}
          loading={download.busy}
          className="w-full *:text-success"
        >
          {t("acc_export_excel")}
        </Button>
      )}
    />
  );
}
