import { CircleCheck, FileWarning, Image, Paperclip } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";
import { FileButton } from "@/ui/fields/FileButton";
import { SelectField } from "@/ui/fields/SelectField";
import { SafeImage } from "@/ui/SafeImage";
import { TitledCard } from "@/ui/TitledCard";
import { DeleteButton } from "../fields/DeleteButton";
import { absoluteMediaUrl } from "../professionalProfile";
import { galleryOf, hasCertificate, hasIdentityDocument } from "./profileForm";
import type { ProfileEditor } from "./useProfileEditor";

const DOCUMENTS = [
  { name: "identity_doc", isIn: hasIdentityDocument },
  { name: "colegiation_cert", isIn: hasCertificate },
] as const;

/** Whether the registration's two documents have arrived, and the gallery of the practice. */
export function DocumentsTab({ editor, apiUrl }: { editor: ProfileEditor; apiUrl: string }) {
  const { t } = useI18n();
  const { record, writable, gallery, remove } = editor;

  return (
    <TitledCard title={t("tab_documents")} subtitle={t("doctorprofile_gestion_de_archivos_de_soporte")}>
      <h3 className="-mb-2 font-bold">{t("official_docs")}</h3>
      <ul className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        {DOCUMENTS.map(({ name, isIn }) => {
          const present = isIn(record);
          const Icon = present ? CircleCheck : FileWarning;
          return (
            <li
              key={name}
              className={classes(
                "flex items-center gap-3 rounded-lg border p-4",
                toneLook[present ? "success" : "warning"],
              )}
            >
              <Icon size={24} aria-hidden className="shrink-0" />
              <p className="min-w-0 text-xs">
                <strong className="block text-sm text-ink">{t(name)}</strong>
                {t(present ? "doctorprofile_cargado_correctamente" : "doctorprofile_pendiente_por_subir")}
              </p>
            </li>
          );
        })}
      </ul>

      <div className="border-t border-line pt-5">
        <h3 className="font-bold">{t("clinic_gallery")}</h3>
        <p className="text-sm text-muted">{t("doctorprofile_anexa_imagenes_o_videos_de")}</p>
      </div>
      <div className="flex flex-wrap gap-2 max-sm:*:grow">
        <SelectField
          label={t("acc_type")}
          labelHidden
          value={gallery.type}
          onChange={gallery.setType}
          options={[
            { value: "gallery", label: t("doctorprofile_imagen_clinica") },
            { value: "video", label: t("doctorprofile_video_presentacion") },
          ]}
        />
        <FileButton
          variant="soft"
          icon={Paperclip}
          accept="image/*,video/*"
          disabled={!writable}
          loading={gallery.attach.busy}
          onPick={(file) => gallery.attach.run(file, gallery.type)}
        >
          {t("attach_media")}
        </FileButton>
      </div>
      <ul className="grid grid-cols-2 gap-3 empty:hidden sm:grid-cols-3">
        {galleryOf(record).map(({ id, media_type, mime_type, file_url }) => {
          const address = absoluteMediaUrl(file_url, apiUrl);
          return (
            <li
              key={id}
              className="relative flex aspect-4/3 items-center justify-center overflow-hidden rounded-lg bg-sunken text-muted"
            >
              {media_type === "video" || mime_type?.includes("video") ? (
                <video
                  src={address}
                  muted
                  preload="metadata"
                  className="absolute size-full bg-navy object-cover"
                />
              ) : (
                <SafeImage
                  sources={[address]}
                  alt={t("doctorprofile_media")}
                  className="absolute size-full object-cover"
                  fallback={<Image size={28} aria-hidden />}
                />
              )}
              <DeleteButton
                label={t("sched_delete")}
                question={t("confirm_delete_file")}
                variant="outlined"
                disabled={!writable}
                loading={remove.pending.some(([entry]) => entry.list === "media" && entry.id === id)}
                onDelete={() => remove.run({ list: "media", id })}
                className="absolute end-1.5 top-1.5"
              />
            </li>
          );
        })}
      </ul>
    </TitledCard>
  );
}
