import { Download, Trash2, UserRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import { saveFile } from "@/core/files";
import { notify } from "@/core/notify";
import { RequestError, request, requestFile } from "@/core/request";
import { SUPPORT_EMAIL } from "@/core/settings";
import { getToken, isSignedInAs } from "@/core/token";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Checkbox } from "@/ui/fields/Checkbox";
import { PasswordField } from "@/ui/fields/PasswordField";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { getAccount, ownAccess } from "./userAccount";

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

type Action = "download" | "delete";

/** Drawn anew each time the page opens, so a refused deletion leaves nothing behind. */
function MyData({ onDeleted }: Pick<MyDataModalProps, "onDeleted">) {
  const { t } = useI18n();
  const access = ownAccess();
  const account = useLoad(access, getAccount);
  const current = useCurrent(access);
  const [busy, setBusy] = useState<Action>();
  const [error, setError] = useState<{ of: Action; message: string }>();
  const [confirmed, setConfirmed] = useState(false);
  const [password, setPassword] = useState("");

  const hasPassword = account.status === "ready" && Boolean(account.data?.has_password);

  async function run(action: Action, work: (signal: AbortSignal) => Promise<void>) {
    const signal = current();
    setBusy(action);
    setError(undefined);
    try {
      await work(signal);
    } catch (failure) {
      const refusal = failure instanceof RequestError && failure.detail;
      if (action === "download") return setError({ of: action, message: t("mydata_download_error") });
      const message = refusal || `${t("mydata_delete_error")} ${SUPPORT_EMAIL}.`;
      if (signal.aborted) notify(message, "error");
      else setError({ of: action, message });
    } finally {
      setBusy(undefined);
    }
  }

  const download = () =>
    run("download", async (signal) => {
      const archive = await requestFile({ ...access, signal }, "/api/auth/account/export");
      saveFile(archive, "mis-datos-telau.zip");
    });

  function deleteAccount(event: FormEvent) {
    event.preventDefault();
    const token = getToken();
    return run("delete", async () => {
      const json = { confirm: true, password: password || null };
      await request(access, "/api/auth/account/delete", { method: "POST", json });
      // Closing the page calls no deletion off: whoever is still signed in has no account any more.
      if (token && isSignedInAs(token)) onDeleted();
    });
  }

  /** Beside its button: the other one may be a screen away. */
  const errorOf = (action: Action) => error?.of === action && <Notice tone="danger">{error.message}</Notice>;

  return (
    <Card className="divide-y divide-line px-5 sm:px-6">
      <section className="flex flex-col items-start gap-4 py-6">
        <div>
          <h2 className="text-lg font-bold">{t("mydata_download_title")}</h2>
          <p className="mt-1 text-sm text-muted">{t("mydata_download_desc")}</p>
        </div>
        <Button icon={Download} loading={busy === "download"} disabled={Boolean(busy)} onClick={download}>
          {t("mydata_download_button")}
        </Button>
        {errorOf("download")}
      </section>
      <form onSubmit={deleteAccount} className="flex flex-col gap-4 py-6">
        <div>
          <h2 className="text-lg font-bold text-danger">{t("mydata_delete_title")}</h2>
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
        {errorOf("delete")}
        <Button
          type="submit"
          variant="danger"
          icon={Trash2}
          loading={busy === "delete"}
          disabled={!confirmed || (hasPassword && !password) || Boolean(busy)}
        >
          {t("mydata_delete_button")}
        </Button>
      </form>
    </Card>
  );
}
