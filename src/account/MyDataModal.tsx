import { Download, Trash2, UserRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import { saveFile } from "@/core/files";
import { ownAccess } from "@/core/request";
import { SUPPORT_EMAIL } from "@/core/settings";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Checkbox } from "@/ui/fields/Checkbox";
import { FormError } from "@/ui/fields/FormError";
import { PasswordField } from "@/ui/fields/PasswordField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { deleteAccount, exportAccount } from "./settings/api";
import { getAccount } from "./userAccount";

interface MyDataModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** The account is gone: the caller signs out. */
  onDeleted: () => void;
}

/** Everything the account holds, to download or to delete. */
export function MyDataModal({ isOpen, onClose, onDeleted }: MyDataModalProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      title={t("mydata_title")}
      icon={<UserRound size={20} aria-hidden />}
      maxWidth="lg"
    >
      <MyData onDeleted={onDeleted} />
    </FullScreenPage>
  );
}

/** Drawn anew each time the page opens, so a refused deletion leaves nothing behind. */
function MyData({ onDeleted }: Pick<MyDataModalProps, "onDeleted">) {
  const { t } = useI18n();
  const access = ownAccess();
  const account = useLoad(access, getAccount);
  const [confirmed, setConfirmed] = useState(false);
  const [password, setPassword] = useState("");

  const known = account.status === "ready" ? account.data : undefined;
  const hasPassword = Boolean(known?.has_password);
  // Whoever acts for a relative sees the relative's name everywhere else.
  const whose = known?.email && (
    <p className="font-semibold wrap-anywhere">
      <bdi>{known.email}</bdi>
    </p>
  );

  const download = useAction(access, exportAccount, {
    repeat: "replace",
    inline: true,
    failure: { otherwise: "mydata_download_error", detail: "ignored" },
    onDone: (archive) => saveFile(archive, "mis-datos-telau.zip"),
  });
  const deletion = useAction(access, deleteAccount, {
    inline: true,
    failure: ({ detail }) => detail ?? `${t("mydata_delete_error")} ${SUPPORT_EMAIL}.`,
    // Closing the page calls no deletion off: whoever is still signed in has no account any more.
    deliver: () => onDeleted(),
  });
  const busy = download.busy || deletion.busy;

  function confirmDeletion(event: FormEvent) {
    event.preventDefault();
    download.clearError();
    void deletion.run(password);
  }

  function startDownload() {
    deletion.clearError();
    void download.run();
  }

  return (
    <Card className="divide-y divide-line px-5 sm:px-6">
      <section className="flex flex-col items-start gap-4 py-6">
        <div>
          <h2 className="text-lg font-bold">{t("mydata_download_title")}</h2>
          {whose}
          <p className="mt-1 text-sm text-muted">{t("mydata_download_desc")}</p>
        </div>
        <Button icon={Download} loading={download.busy} disabled={busy} onClick={startDownload}>
          {t("mydata_download_button")}
        </Button>
        <FormError text={download.error} />
      </section>
      <form onSubmit={confirmDeletion} className="flex flex-col gap-4 py-6">
        <div>
          <h2 className="text-lg font-bold text-danger">{t("mydata_delete_title")}</h2>
          {whose}
          <p className="mt-1 text-sm text-muted">{t("mydata_delete_desc")}</p>
        </div>
        <p className="rounded-md border border-line bg-sunken/50 p-4 text-sm">{t("mydata_delete_kept")}</p>
        <Checkbox checked={confirmed} onChange={setConfirmed} label={t("mydata_delete_confirm")} />
        {hasPassword && (
          <PasswordField
            label={t("mydata_delete_password")}
            value={password}
            onChange={setPassword}
            autoComplete="current-password"
          />
        )}
        <FormError text={deletion.error} />
        <Button
          type="submit"
          variant="danger"
          icon={Trash2}
          loading={deletion.busy}
          disabled={!confirmed || (hasPassword && !password) || busy}
        >
          {t("mydata_delete_button")}
        </Button>
      </form>
    </Card>
  );
}
