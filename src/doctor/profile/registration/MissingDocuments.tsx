import { RotateCw } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { Notice } from "@/ui/Notice";
import { type Registered, sendUploads } from "./api";

interface MissingDocumentsProps {
  apiUrl: string;
  registered: Registered;
  /** With what is still missing after another try. */
  onRetried: (registered: Registered) => void;
}

/** Names the documents that did not arrive with the new account, while they can still be sent. */
export function MissingDocuments({
  apiUrl,
  registered: { account, missing },
  onRetried,
}: MissingDocumentsProps) {
  const { t } = useI18n();
  const retry = useAction({ apiUrl, authHeaders: {} }, sendUploads, {
    failure: "file_upload_error",
    onDone: onRetried,
  });

  if (missing.length === 0) return null;
  return (
    <Notice
      tone="danger"
      className="w-full"
      action={
        <Button
          variant="secondary"
          icon={RotateCw}
          loading={retry.busy}
          onClick={() => retry.run(account, missing)}
        >
          {t("retry")}
        </Button>
      }
    >
      {missing.map(({ document }) => (
        <p key={document}>
          <strong>{t(document!)}</strong>: {t("file_upload_error")}
        </p>
      ))}
    </Notice>
  );
}
