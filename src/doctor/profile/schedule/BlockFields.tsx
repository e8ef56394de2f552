import { MapPin } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { Modality } from "@/listing/doctorListing";
import { SelectField } from "@/ui/fields/SelectField";
import { Notice } from "@/ui/Notice";
import type { BlockDraft } from "./drafts";
import { HoursFields } from "./HoursFields";
import { ModalityField } from "./ModalityField";
import { SLOT_DURATIONS } from "./schedule";

/** What the forms take from the listing and its settings. */
export interface Offer {
  modalities: Modality[];
  /** The general length of an appointment, in minutes. */
  duration: number;
  /** Where visits in person take place; empty when the listing doesn't say. */
  location?: string;
}

interface BlockFieldsProps {
  draft: BlockDraft;
  offer: Offer;
  onChange: (fields: Partial<BlockDraft>) => void;
}

/** What weekly and dated blocks have in common. */
export function BlockFields({ draft, offer, onChange }: BlockFieldsProps) {
  const { t } = useI18n();
  const { location } = offer;
  // A stored length outside the table is one more choice.
  const lengths = [...new Set([...SLOT_DURATIONS.map(String), draft.slot])].filter(Boolean);
  return (
    <>
      <HoursFields hours={draft} onChange={onChange} />
      <ModalityField
        value={draft.modality}
        choices={offer.modalities}
        onChange={(modality) => onChange({ modality })}
      />
      <SelectField
        label={t("sched_slot_duration_hint")}
        value={draft.slot}
        onChange={(slot) => onChange({ slot })}
        options={[
          { value: "", label: t("sched_slot_default", { min: offer.duration }) },
          ...lengths.map((min) => ({ value: min, label: t("sched_slot_minutes", { min }) })),
        ]}
      />
      {draft.modality !== "video" && location !== undefined && (
        <Notice tone={location ? "info" : "warning"} icon={MapPin} className="col-span-full">
          {location ? t("sched_location_profile", { address: location }) : t("sched_location_missing")}
        </Notice>
      )}
    </>
  );
}
