import type { CallTranscription } from "@/conversations/callTranscriptions";
import type { Wire } from "../api";
import { anyConsultation, demoConsultations } from "../demo/consultations";
import { DEMO_IDS } from "../demo/people";
import { demoSound } from "../demo/sound";
import { workdayAt } from "../demo/when";
import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";

interface Recording {
  doctor: Person;
  /** A doctor's personal recording has none. */
  patient?: Person;
  service: "presencial" | "video";
  audio: File;
}

export interface Transcription extends Omit<Recording, "audio"> {
  id: number;
  audioUrl: string;
  recorded_at: string;
  /** Until then it is "processing". */
  readyAt: string;
  approvedAt?: string;
  summary_text: string;
  transcript_text: string;
}

/** Every recorded consultation, newest first. */
export const transcriptionsOf = kept(({ people, clock, ids, files }): Transcription[] => {
  const doctor = people.byId(DEMO_IDS.doctor);
  if (!doctor) return [];
  return demoConsultations.map(({ patientId, daysAgo, approved, ...texts }) => {
    const recorded_at = workdayAt(clock, -daysAgo, texts.service === "video" ? "13:15" : "14:30");
    return {
      ...texts,
      id: ids.next(),
      doctor,
      patient: patientId ? people.byId(patientId) : undefined,
      audioUrl: files.keep(demoSound("consulta.wav", 8)),
      recorded_at,
      readyAt: recorded_at,
      approvedAt: approved ? recorded_at : undefined,
    };
  });
});

/** Writing a report takes so many times the pace. */
const BEATS_OF_WORK = 300;

/** Files a recording and "transcribes" it. Answers the record as its doctor reads it. */
export function addTranscription(services: Services, { audio, ...recording }: Recording) {
  const { ids, files, clock, pace } = services;
  const all = transcriptionsOf(services);
  const added: Transcription = {
    ...recording,
    ...anyConsultation,
    id: ids.next(),
    audioUrl: files.keep(audio),
    recorded_at: clock.stamp(),
    readyAt: clock.ago(-BEATS_OF_WORK * pace),
  };
  all.unshift(added);
  return seenBy(services, added, recording.doctor);
}

/** A patient reads nothing of a report before it is approved. */
export function seenBy({ clock }: Services, stored: Transcription, reader: Person) {
  const isReady = stored.readyAt <= clock.stamp();
  const isOpen = isReady && (reader === stored.doctor || Boolean(stored.approvedAt));
  return {
    id: stored.id,
    status: isReady ? "completed" : "processing",
    service: stored.service,
    patient_id: stored.patient?.id ?? null,
    patient_name: stored.patient?.fullName ?? "",
    doctor_name: stored.doctor.fullName,
    // Without its zone, as the real backend writes it.
    recorded_at: stored.recorded_at.slice(0, 19),
    summary_text: isOpen ? stored.summary_text : null,
    summary_approved: Boolean(stored.approvedAt),
    transcript_text: isOpen ? stored.transcript_text : null,
    error_message: null,
    has_recording: true,
  } satisfies Wire<CallTranscription>;
}
