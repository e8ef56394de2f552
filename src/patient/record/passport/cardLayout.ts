import { readableContact } from "@/health/emergencyContact";
import type { PatientProfile } from "@/health/patientProfile";
import { NO_BLOOD_TYPE } from "@/health/profileValues";
import type { Translate } from "@/i18n/lookup";

export const CARD = { width: 1080, height: 1920 };
export const CARD_QR = { x: 285, y: 525, side: 510 };

export interface CardBox {
  at: [x: number, y: number, width: number, height: number, radius: number];
  fill: string;
  outline?: [colour: string, width: number];
}

/** Centred on `x`, with its baseline at `y`. What is wider than `room` is narrowed. */
export interface CardText {
  text: string;
  x: number;
  y: number;
  room: number;
  font: string;
  colour: string;
}

const WHITE = "#ffffff";
const GREY = "#94a3b8";
const RED = "#ef4444";
const DARK_RED = "#450a0a";
const LIGHT_RED = "#fecaca";
const SKY = "#38bdf8";

const line = (text: string, y: number, font: string, colour = WHITE, x = 540, room = 880): CardText => ({
  text,
  x,
  y,
  room,
  font,
  colour,
});

const cut = (text: string, most: number) => (text.length > most ? `${text.slice(0, most - 3)}...` : text);

function donorText(stored: string | undefined, t: Translate): string {
  const answer = (stored || t("not_specified")).toUpperCase();
  if (answer.includes(t("emergencypassportm_si"))) return t("emergencypassportm_donante_si");
  return answer.includes("NO") ? t("emergencypassportm_no_registrado") : `❤️  ${answer}`;
}

/** What stands where on the lock-screen card, in the order of drawing. */
export function cardLayout(profile: Partial<PatientProfile>, t: Translate): (CardBox | CardText)[] {
  const notes = profile.medical_notes;
  const allergiesAt = notes ? 1245 : 1095;
  const contactAt = allergiesAt + 155;
  const alert: (CardBox | CardText)[] = notes
    ? [
        { at: [80, 1095, 920, 130, 20], fill: "#4c0519", outline: ["#f43f5e", 4] },
        line(t("emergencypassportm_alerta_medica_condicion_critica"), 1137, "bold 24px", "#fecdd3"),
        line(cut(notes, 55).toUpperCase(), 1190, "900 28px"),
      ]
    : [];

  return [
    { at: [0, 0, CARD.width, 180, 0], fill: "#dc2626" },
    line(t("emergencypassportm_ficha_medica_de_emergencia"), 85, "bold 44px", WHITE, 540, 1020),
    line(t("emergencypassportm_escanear_con_la_camara_sin"), 135, "600 28px", "#fee2e2", 540, 1020),
    line(t("emergencypassportv_paciente_titular"), 260, "bold 28px", GREY),
    line(
      (profile.full_name || t("emergencypassportm_paciente_telau_ai")).toUpperCase(),
      330,
      "900 56px",
      WHITE,
      540,
      1020,
    ),

    { at: [80, 365, 430, 130, 24], fill: DARK_RED, outline: [RED, 5] },
    line(t("emergencypassportm_grupo_sanguineo_2"), 410, "bold 24px", LIGHT_RED, 295, 400),
    line(`🩸  ${profile.blood_type || NO_BLOOD_TYPE}`, 470, "900 52px", WHITE, 295, 400),
    { at: [570, 365, 430, 130, 24], fill: "#0f172a", outline: [SKY, 5] },
    line(t("medicalhistory_donante_de_organos"), 410, "bold 24px", SKY, 785, 400),
    line(donorText(profile.organ_donor, t), 470, "900 44px", WHITE, 785, 400),

    { at: [269, 509, 542, 542, 32], fill: WHITE, outline: ["#3b82f6", 8] },
    ...(profile.qr_code_base64 ? [] : [line(t("passport_canvas_scan_qr"), 780, "bold 32px", "#000000")]),

    ...alert,
    { at: [80, allergiesAt, 920, 135, 20], fill: DARK_RED, outline: [RED, 4] },
    line(`⚠️  ${t("passport_canvas_allergies")}`, allergiesAt + 42, "bold 24px", LIGHT_RED),
    line(
      cut(profile.allergies || t("emergencypassportm_ninguna_conocida"), 48).toUpperCase(),
      allergiesAt + 98,
      "900 32px",
    ),
    { at: [80, contactAt, 920, 135, 20], fill: "#052e16", outline: ["#22c55e", 4] },
    line(`📞  ${t("passport_canvas_contact")}`, contactAt + 42, "bold 24px", "#bbf7d0"),
    line(readableContact(profile.emergency_contact || t("not_specified")), contactAt + 98, "900 34px"),

    line(t("passport_canvas_footer"), 1780, "bold 26px", GREY, 540, 1020),
    line(t("emergencypassportm_los_datos_medicos_de_este"), 1820, "normal 22px", GREY, 540, 1020),
  ];
}
