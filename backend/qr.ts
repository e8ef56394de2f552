import { toBuffer } from "qrcode";

/** The QR code of a text as answers carry it: a PNG in base64, without a data prefix. */
export async function qrOf(text: string): Promise<string> {
  return (await toBuffer(text, { margin: 2, scale: 10 })).toString("base64");
}
