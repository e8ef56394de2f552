import { UserRound } from "lucide-react";
import { safeWebAddress } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import type { Action } from "@/session/useAction";
import { Avatar } from "@/ui/Avatar";
import { FileButton, PICTURE_TYPES } from "@/ui/fields/FileButton";
import { FormError } from "@/ui/fields/FormError";
import { TextField } from "@/ui/fields/TextField";

interface PortraitFieldProps {
  address: string;
  onChange: (address: string) => void;
  /** Absent while there is no listing that a file could belong to. */
  upload?: Action<[File]>;
}

export function PortraitField({ address, onChange, upload }: PortraitFieldProps) {
  const { t } = useI18n();
  return (
    <div className="col-span-full flex flex-col gap-2">
      <div className="flex flex-wrap items-end gap-3">
        <Avatar sources={[safeWebAddress(address)]} fallback={<UserRound size={28} />} className="size-18" />
        <TextField
          type="url"
          dir="ltr"
          label={t("profile_avatar_url")}
          placeholder={t("doctorprofileform_https")}
          value={address}
          onChange={onChange}
          className="grow-99 basis-32"
        />
        {upload && (
          <FileButton
            accept={PICTURE_TYPES}
            loading={upload.busy}
            onPick={(file) => upload.run(file)}
            className="grow"
          >
            {t("profile_avatar_upload")}
          </FileButton>
        )}
      </div>
      <FormError text={upload?.error} />
      {!upload && <p className="text-xs text-muted">{t("profile_avatar_upload_after_create")}</p>}
    </div>
  );
}
