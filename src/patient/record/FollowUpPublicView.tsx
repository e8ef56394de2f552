import { useState } from "react";
import { useLocation } from "react-router";
import { FollowUpDetail } from "@/conversations/FollowUpDetail";
import type { FollowUpRecord } from "@/conversations/followUpRecord";
import { formatDocDate, LONG_DATE } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { Notice } from "@/ui/Notice";
import { SafeImage } from "@/ui/SafeImage";
import { Wordmark } from "@/ui/Wordmark";
import { HistoryPinGate } from "./pin/HistoryPinGate";
import { sharedFollowUpAddress } from "./sharing/api";

interface FollowUpPublicViewProps {
  apiUrl: string;
}

/** What a doctor outside the platform sees behind a shared link. Nobody signs in, and no token is sent. */
export function FollowUpPublicView({ apiUrl }: FollowUpPublicViewProps) {
  const token = useLocation().pathname.split("/").filter(Boolean)[1] ?? "";
  return <SharedFollowUp key={token} apiUrl={apiUrl} token={token} />;
}

function SharedFollowUp({ apiUrl, token }: FollowUpPublicViewProps & { token: string }) {
  const { t, locale } = useI18n();
  const [record, setRecord] = useState<FollowUpRecord>();
  const url = sharedFollowUpAddress(apiUrl, token);
  const date = formatDocDate(record?.expires_at, locale, LONG_DATE);

  return (
    <main className="mx-auto flex w-full max-w-4xl flex-col gap-5 px-4 pt-[max(1.5rem,env(safe-area-inset-top))] pb-12 sm:px-6">
      <header className="flex items-center gap-3">
        <SafeImage
          sources={["/logo.png"]}
          alt="TELAU"
          className="size-12 shrink-0 rounded-md object-contain"
        />
        <div className="min-w-0">
          <Wordmark className="mb-1 w-18" />
          <h1 className="text-lg leading-snug font-bold">{t("followup_link_page_title")}</h1>
        </div>
      </header>
      <Notice>
        {t("followup_link_page_note")} {date && t("followup_link_expires", { date })}
      </Notice>
      <HistoryPinGate
        apiUrl={apiUrl}
        link={{ kind: "followup", id: token }}
        profile={{ full_name: record?.name ?? "", chronic_conditions: record?.chronic_conditions ?? "" }}
        first={{
          label: t("ht_followup"),
          content: <FollowUpDetail apiUrl={apiUrl} url={url} onLoaded={setRecord} />,
        }}
      />
    </main>
  );
}
