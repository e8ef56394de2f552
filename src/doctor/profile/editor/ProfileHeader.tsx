import { Camera, Mail, Pencil, Phone, X } from "lucide-react";
import { useRef } from "react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FilePicker } from "@/ui/fields/FilePicker";
import { SafeImage } from "@/ui/SafeImage";
import { Spinner } from "@/ui/Spinner";
import type { ProfileEditor } from "./useProfileEditor";
import { VerificationBadge } from "./VerificationBadge";

/** Who this is, with the photo to change and the switch that makes the screen editable. */
export function ProfileHeader({ editor, avatarUrl }: { editor: ProfileEditor; avatarUrl?: string }) {
  const { t, language } = useI18n();
  const { form, record, known, writable, editing, avatar } = editor;
  const picker = useRef<HTMLInputElement>(null);
  const initials = `${[...form.first_name][0] ?? "D"}${[...form.last_name][0] ?? "R"}`;

  return (
    <Card className="flex flex-wrap items-center gap-x-5 gap-y-4 p-4 sm:p-6">
      <button
        type="button"
        aria-label={t("profile_avatar_upload")}
        title={t("profile_avatar_upload")}
        disabled={!writable || avatar.busy}
        onClick={() => picker.current?.click()}
        className="relative flex size-20 shrink-0 items-center justify-center rounded-full bg-brand-soft text-xl font-bold text-brand"
      >
        {avatar.busy ? (
          <Spinner size={28} />
        ) : (
          <SafeImage
            sources={[avatarUrl]}
            alt={t("profile_avatar_url")}
            className="size-full rounded-full object-cover"
            fallback={<span aria-hidden>{initials}</span>}
          />
        )}
        <span className="absolute -end-1 -bottom-1 rounded-full border-2 border-surface bg-brand p-1.5 text-white">
          <Camera size={14} aria-hidden />
        </span>
      </button>
      <FilePicker ref={picker} multiple={false} accept="image/*" onPick={([file]) => avatar.run(file!)} />

      <div className="min-w-0 flex-1 basis-44">
        <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
          <h2 className="text-xl font-bold wrap-anywhere">
            {form.first_name || t("doctorprofile_doctor")} {form.last_name}
          </h2>
          {known && <VerificationBadge status={record.verification_status} />}
        </div>
        <p className="mt-1 text-sm font-semibold text-brand">
          {translateSpecialty(form.specialty, language) || t("main_specialty_label")}
        </p>
        <div className="mt-1 flex flex-wrap gap-x-4 gap-y-0.5 text-xs text-muted *:flex *:min-w-0 *:items-center *:gap-1.5">
          <p>
            <Mail size={14} aria-hidden className="shrink-0" />
            <bdi className="wrap-anywhere">{form.email || t("doctorprofile_sin_correo")}</bdi>
          </p>
          <p>
            <Phone size={14} aria-hidden className="shrink-0" />
            <bdi>{form.phone || t("doctorprofile_sin_telefono")}</bdi>
          </p>
        </div>
      </div>

      <Button
        variant={editing ? "secondary" : "primary"}
        icon={editing ? X : Pencil}
        loading={editor.opening && writable}
        disabled={!writable || editor.saving}
        onClick={editing ? editor.cancelEditing : editor.startEditing}
        className="max-sm:w-full"
      >
        {t(editing ? "cancel_edit" : "edit_profile")}
      </Button>
    </Card>
  );
}
