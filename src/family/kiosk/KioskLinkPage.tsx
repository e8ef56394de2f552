import { KeyRound, TabletSmartphone } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";
import { Button } from "@/ui/Button";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { createPairingCode, listDevices, type PairingCode } from "./api";
import { DeviceList } from "./DeviceList";
import { PairingCodeCard } from "./PairingCodeCard";
import { TimeZoneCard } from "./TimeZoneCard";

const POLL_MS = 4000;

/** Makes a code to type on the device, and notices by itself when a new device has used it. */
export function KioskLinkPage({ onClose, ...access }: BackendAccess & { onClose: () => void }) {
  const { t } = useI18n();
  const devices = useLoad(access, listDevices);
  const [code, setCode] = useState<PairingCode>();
  const [linked, setLinked] = useState(false);
  const generate = useAction(access, createPairingCode, {
    failure: { otherwise: "kiosk_link_error", detail: "ignored" },
    onDone: setCode,
  });
  useRefresh(devices, { every: POLL_MS, paused: !code });

  // By ids, not by number: one device may go while another comes. The first list to arrive holds no new one.
  const [known, setKnown] = useState<string[]>();
  const ids = shownOf(devices)?.map(({ id }) => String(id));
  if (ids && !known) setKnown(ids);
  if (code && known && ids?.some((id) => !known.includes(id))) {
    setKnown(ids);
    setCode(undefined);
    setLinked(true);
  }

  return (
    <FullScreenPage
      title={t("kiosk_link_title")}
      subtitle={t("kiosk_link_subtitle")}
      icon={<TabletSmartphone size={20} aria-hidden />}
      maxWidth="lg"
      bodyClassName="flex flex-col gap-4"
      onClose={onClose}
    >
      {linked && <Notice tone="success" title={t("kiosk_link_success")} />}
      {code ? (
        <PairingCodeCard {...code} onExpired={() => setCode(undefined)} />
      ) : (
        <Button
          size="lg"
          icon={KeyRound}
          loading={generate.busy}
          onClick={() => {
            setLinked(false);
            void generate.run();
          }}
        >
          {t("kiosk_link_generate")}
        </Button>
      )}
      <TimeZoneCard {...access} />
      <DeviceList access={access} devices={devices} />
    </FullScreenPage>
  );
}
