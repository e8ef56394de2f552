import { ImagePlus, Images, Lock } from "lucide-react";
import { useRef, useState } from "react";
import { firstNameOf } from "@/core/names";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { FilePicker } from "@/ui/fields/FilePicker";
import { TextField } from "@/ui/fields/TextField";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import type { FamilyPanelEntry } from "../care/api";
import { LoadedList } from "../care/LoadedList";
import { deletePhoto, type FamilyPhoto, listPhotos, sendPhotos } from "./api";
import { PhotoTile } from "./PhotoTile";

interface FamilyPhotosModalProps extends BackendAccess {
  patient: FamilyPanelEntry;
  onClose: () => void;
}

/** The photos that the family has sent to a relative's kiosk. */
export function FamilyPhotosModal({ patient, onClose, ...access }: FamilyPhotosModalProps) {
  const { t } = useI18n();
  const name = firstNameOf(patient.name);
  const subject = patient.patient_id;
  const photos = useLoad(access, listPhotos, subject);
  const picker = useRef<HTMLInputElement>(null);
  const [caption, setCaption] = useState("");
  const [doomed, setDoomed] = useState<FamilyPhoto>();

  const send = useAction(access, sendPhotos, {
    failure: "fphotos_error",
    subject,
    onDone: (sent) => {
      notify(t("fphotos_sent", { count: sent.length }));
      setCaption("");
    },
    reload: photos.reload,
  });
  const remove = useAction(access, deletePhoto, {
    failure: { otherwise: "fphotos_error", detail: "ignored" },
    repeat: "parallel",
    subject,
    onDone: (_answer, id) =>
      photos.status === "ready"
        ? photos.replace((now) => now.filter((photo) => photo.id !== id))
        : photos.reload(),
    recheck: photos.refresh,
  });

  return (
    <FullScreenPage
      title={t("fphotos_title", { name })}
      subtitle={t("fphotos_sub")}
      icon={<Images size={20} aria-hidden />}
      maxWidth="2xl"
      bodyClassName="flex flex-col gap-4"
      onClose={onClose}
    >
      <Card className="flex flex-col gap-3 p-4 sm:p-6">
        <TextField
          label={t("fphotos_caption")}
          labelHidden
          placeholder={t("fphotos_caption")}
          maxLength={160}
          value={caption}
          onChange={setCaption}
        />
        <FilePicker ref={picker} accept="image/*" onPick={(files) => send.run(subject, files, caption)} />
        <Button size="lg" icon={ImagePlus} loading={send.busy} onClick={() => picker.current?.click()}>
          {t(send.busy ? "fphotos_uploading" : "fphotos_add")}
        </Button>
        <p className="flex gap-2 text-xs text-muted">
          <Lock size={14} aria-hidden className="mt-0.5 shrink-0" />
          {t("fphotos_privacy")}
        </p>
      </Card>
      <LoadedList list={photos}>
        {(items) => (
          <ul className="grid grid-cols-2 gap-3 sm:grid-cols-3">
            {items.map((photo) => (
              <PhotoTile key={photo.id} access={access} photo={photo} onDelete={() => setDoomed(photo)} />
            ))}
          </ul>
        )}
      </LoadedList>
      {photos.status === "ready" && photos.data.length === 0 && (
        <EmptyState icon={Images} title={t("fphotos_empty", { name })} />
      )}
      {doomed && (
        <ConfirmDialog
          danger
          title={t("fphotos_delete")}
          text={t("fphotos_delete_confirm")}
          confirmLabel={t("fphotos_delete")}
          busy={remove.pending.some(([id]) => id === doomed.id)}
          onConfirm={() => remove.run(doomed.id)}
          onCancel={() => setDoomed(undefined)}
        />
      )}
    </FullScreenPage>
  );
}
