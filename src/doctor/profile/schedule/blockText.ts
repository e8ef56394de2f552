import type { Translate } from "@/i18n/lookup";
import { modalityKey, toHourMinute } from "@/listing/doctorListing";
import type { Block } from "./schedule";

/** "09:00–13:00 · Videollamada · 45 min". */
export function blockText(block: Block, t: Translate): string {
  const min = block.slot_duration_minutes;
  return [
    `${toHourMinute(block.start_time)}–${toHourMinute(block.end_time)}`,
    t(modalityKey(block.modality, "video")),
    min && t("sched_slot_minutes", { min }),
  ]
    .filter(Boolean)
    .join(" · ");
}
