import { Fragment } from "react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { IconTile } from "@/ui/IconTile";
import type { KioskCallLogEntry } from "./api";
import { callDetails, callLogKind } from "./callLogRules";
import { LoadedList } from "./LoadedList";
import { formatShortDateTime } from "./times";

/** Who has rung the kiosk phone, and whom it has rung. */
export function CallLog({ calls }: { calls: Load<KioskCallLogEntry[]> }) {
  const { t, locale } = useI18n();
  return (
    <>
      <LoadedList list={calls} empty={t("fcalls_empty")}>
        {(items) => (
          <ul className="divide-y">
            {items.map((call) => (
              <li key={call.id} className="flex items-center gap-3 py-2.5">
                <IconTile icon={callLogKind(call).icon} tone={callLogKind(call).tone} />
                <div className="flex min-w-0 flex-1 flex-wrap items-baseline gap-x-3">
                  <div className="min-w-0 flex-1 basis-40">
                    <p className="text-sm font-semibold wrap-break-word">
                      <bdi>{call.name || call.number || t("fcalls_hidden")}</bdi>
                    </p>
                    <p className="text-xs text-muted">
                      {callDetails(call, t).map((detail, place) => (
                        <Fragment key={place}>
                          {place > 0 && " · "}
                          <bdi className="inline-block">{detail}</bdi>
                        </Fragment>
                      ))}
                    </p>
                  </div>
                  <p className="text-xs text-muted">{formatShortDateTime(call.started_at, locale)}</p>
                </div>
              </li>
            ))}
          </ul>
        )}
      </LoadedList>
      <p className="text-xs text-muted">{t("fcalls_hint")}</p>
    </>
  );
}
