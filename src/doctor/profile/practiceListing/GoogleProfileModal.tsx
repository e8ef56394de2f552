/*
 * Keeps a private copy of a practice listing while it is edited, and hands it over only when the
 * doctor applies it. The outer component decides whether the page exists at all; the inner one
 * holds the state and passes it to the editor, whose changes come back through `setListing`.
 */
import { Check, MapPin } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { type PracticeListing, wholePractice } from "../practice";
import { GoogleProfileEditor } from "./GoogleProfileEditor";

interface GoogleProfileModalProps {
  isOpen: boolean;
  onClose: () => void;
  apiUrl: string;
  initial?: Partial<PracticeListing>;
  onApply: (listing: PracticeListing) => void;
}

/** Edits a listing before there is an account to store it in. Closing drops the edits. */
export function GoogleProfileModal({ isOpen, ...page }: GoogleProfileModalProps) {
  // Closed means unmounted, so the next opening starts again from `initial`. Were the page merely
  // hidden, dropped edits would reappear.
  return isOpen && <WorkingCopy {...page} />;
}

function WorkingCopy({ onClose, apiUrl, initial, onApply }: Omit<GoogleProfileModalProps, "isOpen">) {
  const { t } = useI18n();
  // Read once, at mounting: a later change of `initial` does not overwrite edits in progress.
  const [listing, setListing] = useState(() => wholePractice(initial));

  function apply() {
    onApply(listing);
    onClose();
  }

  return (
    <FullScreenPage
      onClose={onClose}
      title={t("gpe_title")}
      subtitle={t("gpe_subtitle")}
      icon={<MapPin size={20} aria-hidden />}
      maxWidth="2xl"
      bodyClassName="flex flex-col gap-4"
    >
      <GoogleProfileEditor apiUrl={apiUrl} publicPreview data={listing} onChange={setListing} />
      <div className="flex justify-between gap-3">
        <Button variant="secondary" onClick={onClose}>
          {t("cam_close")}
        </Button>
        <Button icon={Check} onClick={apply}>
          {t("gpe_apply")}
        </Button>
      </div>
    </FullScreenPage>
  );
}
