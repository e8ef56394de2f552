import { ExternalLink as OpenIcon, Pencil } from "lucide-react";
import { useState } from "react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { FormButtons } from "@/ui/fields/FormButtons";
import { FormError } from "@/ui/fields/FormError";
import { TextField } from "@/ui/fields/TextField";
import { IconButton } from "@/ui/IconButton";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { type BookingLink, saveBookingSlug } from "./api";

interface LinkAddressProps {
  access: BackendAccess;
  link: BookingLink;
  onSaved: (link: BookingLink) => void;
  /** Reads it again, unseen. */
  recheck: () => void;
}

/** The address, or the field in which its last step is changed. */
export function LinkAddress({ access, link, onSaved, recheck }: LinkAddressProps) {
  const { t } = useI18n();
  const [slug, setSlug] = useState<string>();
  const save = useAction(access, saveBookingSlug, {
    failure: {
      statuses: { 409: "link_taken" },
      unreachable: "server_connection_error",
      otherwise: "link_invalid",
      detail: "ignored",
    },
    inline: true,
    recheck,
    onDone(saved) {
      onSaved(saved);
      setSlug(undefined);
      notify(t("link_saved"));
    },
  });

  function stopEditing() {
    setSlug(undefined);
    save.clearError();
  }

  if (slug === undefined) {
    return (
      <div className="flex flex-wrap items-center justify-end rounded-md border border-line-strong ps-4 pe-1">
        <ExternalLink href={link.url} dir="ltr" className="min-w-0 flex-1 basis-28 truncate py-3 text-sm">
          {link.url?.replace(/^https?:\/\//, "")}
        </ExternalLink>
        <ButtonLink
          href={link.url}
          variant="ghost"
          aria-label={t("link_open")}
          title={t("link_open")}
          className="size-12 rounded-full! p-0!"
        >
          <OpenIcon size={20} aria-hidden />
        </ButtonLink>
        <IconButton icon={Pencil} label={t("link_edit")} onClick={() => setSlug(link.slug)} />
      </div>
    );
  }
  return (
    <form
      className="flex flex-col gap-3"
      onSubmit={(event) => {
        event.preventDefault();
        void save.run(slug);
      }}
    >
      <div dir="ltr" className="flex items-center gap-2">
        <span className="shrink-0 text-sm font-semibold text-muted">…/dr/</span>
        <TextField
          autoFocus
          autoCapitalize="none"
          spellCheck={false}
          maxLength={60}
          label={t("link_title")}
          labelHidden
          value={slug}
          onChange={setSlug}
          className="flex-1"
        />
      </div>
      <p className="text-xs text-muted">{t("link_rules")}</p>
      <FormError text={save.error} />
      <FormButtons onCancel={stopEditing} cancelLabel={t("docappt_cancel")} cancelDisabled={save.busy}>
        <Button type="submit" loading={save.busy}>
          {t("link_save")}
        </Button>
      </FormButtons>
    </form>
  );
}
