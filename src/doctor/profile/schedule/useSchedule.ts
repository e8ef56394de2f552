import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import type { DoctorListing } from "@/listing/doctorListing";
import { useAction } from "@/session/useAction";
import { useDelay } from "@/session/useDelay";
import { useLoad } from "@/session/useLoad";
import { type AppointmentSettings, loadLists, saveSettings, writeLists } from "./api";
import { matchLists } from "./matching";
import {
  exceptionsFingerprint,
  NO_LISTS,
  type Row,
  type ScheduleLists,
  scheduleFingerprint,
} from "./schedule";

const SAVED_MARK_MS = 2500;

/** As they are typed. */
type SettingsForm = Record<keyof AppointmentSettings, string>;

const settingsOf = (listing: DoctorListing | undefined): AppointmentSettings => ({
  timezone: listing?.timezone || "Europe/Madrid",
  appointment_duration_minutes: Number(listing?.appointment_duration_minutes ?? 30),
  appointment_buffer_minutes: Number(listing?.appointment_buffer_minutes ?? 0),
});

const isNew = (row: Row) => row.id === undefined;

/** A doctor's hours as they are edited, and the one save that writes them. */
export function useSchedule(
  access: BackendAccess,
  listing: DoctorListing | undefined,
  onProfileUpdated?: () => void,
) {
  const load = useLoad(access, loadLists);
  const [edited, setEdited] = useState<{ loaded: ScheduleLists; working: ScheduleLists }>();
  const lists = edited ?? (load.status === "ready" ? { loaded: load.data, working: load.data } : undefined);
  const { loaded = NO_LISTS, working = NO_LISTS } = lists ?? {};
  /** Set while the last save has stopped half-way: the rows that it and those before it were to create. */
  const [attempted, setAttempted] = useState<ScheduleLists>();
  const [justSaved, setJustSaved] = useState(false);
  useDelay(justSaved, SAVED_MARK_MS, () => setJustSaved(false));

  // What was typed lies over the listing, so that one that arrives late or anew resets nothing.
  const [typed, setTyped] = useState<Partial<SettingsForm>>({});
  /** The fields whose text can't be read: what was typed there is not saved either. */
  const [misread, setMisread] = useState<Partial<Record<keyof SettingsForm, boolean>>>({});
  const [savedSettings, setSavedSettings] = useState<AppointmentSettings>();
  const baseline = savedSettings ?? settingsOf(listing);
  const shown = (name: keyof SettingsForm) => typed[name] ?? String(baseline[name]);
  const settings: AppointmentSettings = {
    timezone: shown("timezone"),
    appointment_duration_minutes: Number(shown("appointment_duration_minutes")),
    appointment_buffer_minutes: Number(shown("appointment_buffer_minutes")),
  };
  const settingsChanged = JSON.stringify(settings) !== JSON.stringify(baseline);

  const tried: ScheduleLists = {
    blocks: [...(attempted?.blocks ?? []), ...working.blocks.filter(isNew)],
    exceptions: [...(attempted?.exceptions ?? []), ...working.exceptions.filter(isNew)],
  };

  async function write(access: BackendAccess, _tried: ScheduleLists) {
    const stored = attempted ? await loadLists(access) : loaded;
    const wanted = attempted ? matchLists({ loaded, working, attempted, fresh: stored }) : working;
    if (settingsChanged) {
      await saveSettings(access, settings);
      setSavedSettings(settings);
      onProfileUpdated?.();
    }
    await writeLists(access, stored, wanted);
    return { sent: working, fresh: await loadLists(access) };
  }

  const save = useAction(access, write, {
    failure: { otherwise: "sched_save_error", detail: "ignored" },
    inline: true,
    onFailed: (_error, tried) => setAttempted(tried),
    onDone: ({ sent, fresh }, tried) => {
      // What was edited while the save was on its way is still to be saved.
      const kept = working === sent ? fresh : matchLists({ loaded, working, attempted: tried, fresh });
      setEdited({ loaded: fresh, working: kept });
      setAttempted(undefined);
      setJustSaved(true);
    },
  });

  return {
    load,
    /** Absent until both lists are known. */
    lists: lists?.working,
    change: (changes: Partial<ScheduleLists>) => setEdited({ loaded, working: { ...working, ...changes } }),
    settings,
    boundSetting: (name: keyof SettingsForm) => ({
      value: shown(name),
      onChange: (text: string) => setTyped({ ...typed, [name]: text }),
    }),
    onReadable: (name: keyof SettingsForm) => (readable: boolean) =>
      setMisread({ ...misread, [name]: !readable }),
    changed:
      settingsChanged ||
      Object.values(misread).includes(true) ||
      attempted !== undefined ||
      scheduleFingerprint(working.blocks) !== scheduleFingerprint(loaded.blocks) ||
      exceptionsFingerprint(working.exceptions) !== exceptionsFingerprint(loaded.exceptions),
    save: () => save.run(tried),
    saving: save.busy,
    saveError: save.error,
    justSaved,
  };
}

export type Schedule = ReturnType<typeof useSchedule>;
