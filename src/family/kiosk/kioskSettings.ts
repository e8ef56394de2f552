export interface TrustedNumber {
  name: string;
  phone: string;
}

interface QuickContact extends TrustedNumber {
  /** The phone says who it is and answers by itself, on the loudspeaker. */
  auto_answer: boolean;
}

/** The fields that are edited here. The kiosk app has more, which travel along untouched. */
export interface KioskSettings {
  contacts: QuickContact[];
  call_filter: "off" | "hidden" | "known";
  /** Numbers that pass the "known" filter. */
  trusted: TrustedNumber[];
  shake_sos: boolean;
  fall_detection: boolean;
  sos_calls_emergency: boolean;
  missed_dose_sms: boolean;
  morning_greeting: boolean;
  night_mode: boolean;
}

type Loose<Record> = { [Field in keyof Record]?: Record[Field] | null };

export type StoredKioskSettings = Loose<
  Omit<KioskSettings, "contacts" | "trusted"> & {
    contacts: (Loose<QuickContact> | null)[];
    trusted: (Loose<TrustedNumber> | null)[];
  }
>;

export const MOST_TRUSTED = 10;
export const NO_NUMBER: TrustedNumber = { name: "", phone: "" };

const NO_CONTACT: QuickContact = { ...NO_NUMBER, auto_answer: false };

const USUAL: Omit<KioskSettings, "contacts" | "trusted"> = {
  call_filter: "hidden",
  shake_sos: true,
  fall_detection: false,
  sos_calls_emergency: false,
  missed_dose_sms: false,
  morning_greeting: true,
  night_mode: true,
};

/** The stored record, with the usual value wherever a field of ours is missing or null. */
function completed<Known extends object>(usual: Known, stored?: Loose<Known> | null): Known {
  const known = Object.entries(usual).map(([field, value]) => [
    field,
    stored?.[field as keyof Known] ?? value,
  ]);
  return { ...stored, ...Object.fromEntries(known) };
}

export const settingsToEdit = (stored: StoredKioskSettings): KioskSettings => ({
  ...completed(USUAL, stored),
  contacts: [0, 1, 2].map((place) => completed(NO_CONTACT, stored.contacts?.[place])),
  trusted: (stored.trusted ?? []).map((number) => completed(NO_NUMBER, number)),
});

export function settingsToSave(settings: KioskSettings, synced: boolean): KioskSettings {
  const blank = settings.contacts.every(({ name, phone }) => !name.trim() && !phone.trim());
  return {
    ...settings,
    // A phone that has never reported may have contacts: three empty ones would wipe them.
    contacts: !synced && blank ? [] : settings.contacts,
    trusted: settings.trusted
      .map((number) => ({ ...number, name: number.name.trim(), phone: number.phone.trim() }))
      .filter(({ phone }) => phone),
  };
}

/** The kiosk app takes nothing else in a telephone. */
export const kioskPhone = (typed: string) => typed.replace(/[^\d+ ]/g, "").slice(0, 25);
