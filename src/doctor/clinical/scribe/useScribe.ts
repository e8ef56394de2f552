import { useEffect, useState } from "react";
import { saveFile } from "@/core/files";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import type { DoctorPatient } from "@/doctor/workspace/api";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useDictation } from "@/ui/voice/useDictation";
import { generatePrescription, generateSoap } from "./api";
import {
  type Consultation,
  clearedConsultation,
  newConsultation,
  patientContext,
  withChange,
  withPatient,
  withResult,
} from "./consultation";
import type { SoapTemplateId } from "./soapTemplates";

type ResultView = "soap" | "patient_sheet";
export type Scribe = ReturnType<typeof useScribe>;

/** The notes of a visit, by voice or typed, and what the backend makes of them. Lives on while the page is closed. */
export function useScribe(access: BackendAccess, isOpen: boolean, patientData?: DoctorPatient) {
  const { t, locale, language } = useI18n();
  const [consultation, setConsultation] = useState(() => newConsultation(patientData));
  const [templateId, setTemplateId] = useState<SoapTemplateId>("general");
  const [view, setView] = useState<ResultView>("soap");
  const [noteNumber, setNoteNumber] = useState(1);

  const chosen = patientData ? withPatient(consultation, patientData) : consultation;
  if (chosen !== consultation) setConsultation(chosen);

  const { patient, notes, result, writtenFor } = consultation;
  const subject = writtenFor ?? patient;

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

  // Neither another patient nor a look at another screen loses a note under way: only "new note" does.
  const generation = useAction(
    access,
    (access, visit: Consultation, _askedAs: number) =>
      generateSoap(access, {
        consultation_text: visit.notes,
        template_id: templateId,
        ...patientContext(visit),
        language: locale || language,
      }),
    {
      subject: noteNumber,
      about: patient.name,
      failure: {
        otherwise: "scribesoapmodal_error_al_generar_la_nota_clinica",
        unreachable: "scribesoapmodal_ocurrio_un_error_al_procesar_con",
      },
      deliver: (result, visit, askedAs) => {
        if (askedAs !== noteNumber) return;
        setConsultation((now) => withResult(now, result, visit.patient));
        setView("soap");
      },
    },
  );

  function generateSoapNote() {
    if (notes.trim()) void generation.run(consultation, noteNumber);
    else notify(t("scribesoapmodal_por_favor_introduce_las_notas_o"));
  }

  function newNote() {
    // A word still on its way must not open the next patient's note.
    dictation.cancel();
    setConsultation(clearedConsultation(consultation, Boolean(patientData)));
    setNoteNumber(noteNumber + 1);
    setView("soap");
  }

  const prescription = useAction(access, generatePrescription, {
    subject: noteNumber,
    about: subject.name,
    failure: { otherwise: "scribe_rx_error", detail: "ignored" },
    deliver: (file, { patient_name }) => saveFile(file, `Receta_${patient_name.replace(/\s+/g, "_")}.pdf`),
  });

  function downloadPrescription() {
    const plan = result?.soap_note.plan;
    if (!plan) return;
    void prescription.run({
      patient_name: subject.name || "Paciente",
      plan_text: plan,
      // A pharmacy reads it: as dates are written here, whatever language the interface speaks.
      date: new Date().toLocaleDateString(),
    });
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
    isGenerating: generation.busy,
    generateSoapNote,
    newNote,
    /** Another one for each new note. */
    noteNumber,
    isPrescribing: prescription.busy,
    downloadPrescription,
  };
}
