import type { PatientProfile } from "@/health/patientProfile";
import type { Translate } from "@/i18n/lookup";
import { pngAddress } from "@/ui/QrImage";
import { CARD, CARD_QR, type CardBox, type CardText, cardLayout } from "./cardLayout";
import { loadImage } from "./loadImage";

function drawBox(pen: CanvasRenderingContext2D, { at, fill, outline }: CardBox) {
  pen.beginPath();
  pen.roundRect(...at);
  pen.fillStyle = fill;
  pen.fill();
  if (!outline) return;
  [pen.strokeStyle, pen.lineWidth] = outline;
  pen.stroke();
}

function drawText(pen: CanvasRenderingContext2D, { text, x, y, room, font, colour }: CardText) {
  pen.font = `${font} system-ui, -apple-system, sans-serif`;
  pen.fillStyle = colour;
  // Each line in its own direction: an Arabic sentence from the right, a blood group from the left.
  pen.direction = /^\P{L}*[\p{sc=Arabic}\p{sc=Hebrew}]/u.test(text) ? "rtl" : "ltr";
  pen.textAlign = "center";
  pen.fillText(text, x, y, room);
}

/** A wallpaper from which rescuers read the essentials, and scan the code, without unlocking the phone. */
export async function drawLockScreenCard(profile: PatientProfile, t: Translate): Promise<File> {
  const canvas = Object.assign(document.createElement("canvas"), CARD);
  const pen = canvas.getContext("2d");
  if (!pen) throw new Error("There is no surface to draw on");

  const night = pen.createLinearGradient(0, 0, 0, CARD.height);
  night.addColorStop(0, "#020617");
  night.addColorStop(0.5, "#0f1b38");
  night.addColorStop(1, "#020617");
  pen.fillStyle = night;
  pen.fillRect(0, 0, CARD.width, CARD.height);

  for (const part of cardLayout(profile, t)) {
    if ("text" in part) drawText(pen, part);
    else drawBox(pen, part);
  }
  const code = profile.qr_code_base64 && (await loadImage(pngAddress(profile.qr_code_base64)));
  if (code) pen.drawImage(code, CARD_QR.x, CARD_QR.y, CARD_QR.side, CARD_QR.side);

  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, "image/png"));
  if (!picture) throw new Error("The card could not be encoded");
  const name = (profile.full_name || "paciente").replace(/\s+/g, "_");
  return new File([picture], `chapa_militar_pantalla_bloqueo_${name}.png`, { type: picture.type });
}
