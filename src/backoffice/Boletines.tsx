import { Download } from "lucide-react";
import { formatDocDate } from "@/core/dates";
import { saveFile } from "@/core/files";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { Table } from "@/ui/Table";
import { TitledCard } from "@/ui/TitledCard";
import { OfficePage } from "./frame/OfficePage";
import { getSubscribersFile, listSubscribers } from "./web/api";

type BoletinesProps = BackendAccess;

const COLUMNS = ["nl_col_email", "nl_col_role", "nl_col_language", "nl_col_since"] as const;

/** Who has agreed to the newsletter, and their list as a file for the mailing. */
export function Boletines(access: BoletinesProps) {
  const { t, locale } = useI18n();
  const list = useLoad(access, listSubscribers);
  const download = useAction(access, getSubscribersFile, {
    failure: { otherwise: "nl_error", detail: "ignored" },
    inline: true,
    deliver: (file) => saveFile(file, "boletines-telau.csv"),
  });
  const subscribers = shownOf(list);

  return (
    <OfficePage
      title={t("nl_title")}
      subtitle={t("nl_subtitle")}
      actions={
        <Button
          icon={Download}
          loading={download.busy}
          disabled={!subscribers?.length}
          onClick={() => download.run()}
        >
          {t("nl_download")}
        </Button>
      }
    >
      <Notice className="wrap-anywhere">{t("nl_unsubscribe_note")}</Notice>
      <FormError text={list.status === "failed" ? t("nl_error") : download.error} />
      {list.status === "loading" && <LoadingState label={t("nl_loading")} />}
      {subscribers && (
        <TitledCard title={t("nl_count", { n: subscribers.length })}>
          {subscribers.length === 0 ? (
            <p className="text-sm text-muted">{t("nl_empty")}</p>
          ) : (
            <Table headings={COLUMNS.map((column) => t(column))}>
              {subscribers.map(({ email, role, language, subscribed_at }) => (
                <tr key={email}>
                  <td className="min-w-48 font-semibold wrap-anywhere">
                    <bdi>{email}</bdi>
                  </td>
                  <td>{t(role === "doctor" ? "nl_role_doctor" : "nl_role_patient")}</td>
                  <td>{language?.toUpperCase()}</td>
                  <td>{formatDocDate(subscribed_at, locale)}</td>
                </tr>
              ))}
            </Table>
          )}
        </TitledCard>
      )}
    </OfficePage>
  );
}
