import { useEffect, useState } from "react";
import { saveFile } from "@/core/files";
import { notify } from "@/core/notify";
import { type BackendAccess, isAborted, RequestError } from "@/core/request";
import type { DoctorPatient } from "@/doctor/workspace/api";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { useDictation } from "@/ui/voice/useDictation";
import { generatePrescription, generateSoap } from "./api";
import {
  type Consultation,
  clearedConsultation,
  newConsultation,
  patientContext,
  withChange,
  withPatient,
} from "./consultation";
import type { SoapTemplateId } from "./soapTemplates";

export type ResultView = "soap" | "patient_sheet";
export type Scribe = ReturnType<typeof useScribe>;

/** The notes of a visit, by voice or typed, and what the backend makes of them. Lives on while the page is closed. */
export function useScribe(access: BackendAccess, isOpen: boolean, patientData?: DoctorPatient) {
  const { t, locale, language } = useI18n();
  const [consultation, setConsultation] = useState(() => newConsultation(patientData));
  const [templateId, setTemplateId] = useState<SoapTemplateId>("general");
  const [view, setView] = useState<ResultView>("soap");
  const [noteNumber, setNoteNumber] = useState(1);
  const [generating, setGenerating] = useState<AbortSignal>();
  const [prescribing, setPrescribing] = useState<AbortSignal>();

  const chosen = patientData ? withPatient(consultation, patientData) : consultation;
  if (chosen !== consultation) setConsultation(chosen);

  const { patient, notes, result, writtenFor } = consultation;
  const currentPatient = useCurrent(access, patient.patientId);
  const currentNote = useCurrent(access, patient.patientId, noteNumber);

  const change = (part: Partial<Consultation>) => setConsultation((now) => withChange(now, part));
  const setNotes = (notes: string) => change({ notes });

  const dictation = useDictation({
    text: notes,
    onText: setNotes,
    continuous: true,
    onDenied: () => notify(t("scribe_mic_denied"), "error"),
    onUnsupported: () => notify(t("scribesoapmodal_el_reconocimiento_de_voz_no_esta")),
  });
  const { stop: stopDictation } = dictation;
  useEffect(() => {
    if (!isOpen) stopDictation();
  }, [isOpen, stopDictation]);

  async function generateSoapNote() {
    if (!notes.trim()) return notify(t("scribesoapmodal_por_favor_introduce_las_notas_o"));
    const signal = currentNote();
    setGenerating(signal);
    try {
      const result = await generateSoap(
        { ...access, signal },
        {
          consultation_text: notes,
          template_id: templateId,
          ...patientContext(consultation),
          language: locale || language,
        },
      );
      if (signal.aborted) return;
      if (!result?.soap_note) throw new Error("The answer holds no note");
      change({ result, writtenFor: undefined });
      setView("soap");
    } catch (error) {
      if (isAborted(error)) return;
      console.warn("The note could not be made:", error);
      const refused = error instanceof RequestError && error.status > 0;
      notify(
        refused
          ? (error.detail ?? t("scribesoapmodal_error_al_generar_la_nota_clinica"))
          : t("scribesoapmodal_ocurrio_un_error_al_procesar_con"),
      );
    } finally {
      setGenerating((now) => (now === signal ? undefined : now));
    }
  }

  function newNote() {
    // A word still on its way must not open the next patient's note.
    dictation.cancel();
    setConsultation(clearedConsultation(consultation, Boolean(patientData)));
    setNoteNumber(noteNumber + 1);
    setView("soap");
  }

  const subject = writtenFor ?? patient;

  async function downloadPrescription() {
    const plan = result?.soap_note.plan;
    if (!plan) return;
    const name = subject.name || "Paciente";
    const signal = currentPatient();
    setPrescribing(signal);
    try {
      const file = await generatePrescription(access, {
        patient_name: name,
        plan_text: plan,
        // A pharmacy reads it: as dates are written here, whatever language the interface speaks.
        date: new Date().toLocaleDateString(),
      });
      if (!signal.aborted) saveFile(file, `Receta_${name.replace(/\s+/g, "_")}.pdf`);
    } catch (error) {
      if (signal.aborted) return;
      console.warn("The prescription could not be made:", error);
      notify(t("scribe_rx_error"));
    } finally {
      setPrescribing((now) => (now === signal ? undefined : now));
    }
  }

  return {
    ...consultation,
    change,
    setNotes,
    /** Whom the result is about, who may be another one than the patient chosen by now. */
    subject,
    templateId,
    setTemplateId,
    view,
    setView,
    isRecording: dictation.listening,
    toggleDictation: dictation.toggle,
    // A signal that was called off belongs to another patient or note.
    isGenerating: generating?.aborted === false,
    generateSoapNote,
    newNote,
    isPrescribing: prescribing?.aborted === false,
    downloadPrescription,
  };
}
