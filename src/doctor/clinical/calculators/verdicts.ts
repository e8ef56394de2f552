import { toneLook } from "@/ui/display/tone";
import type { CardioRisk } from "./api";

/** The colour that the backend gives a result. One that is not known here warns rather than calms. */
export function signalLook(colour: string | undefined): string {
  if (colour === "green") return toneLook.success;
  return colour === "yellow" ? toneLook.warning : toneLook.danger;
}

export const categoryOf = (risk: CardioRisk) => risk.risk_category_label || risk.risk_category || "—";
