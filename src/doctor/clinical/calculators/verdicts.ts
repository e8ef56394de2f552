import type { Tone } from "@/ui/display/tone";
import type { CardioRisk } from "./api";

/** The colour that the backend gives a result. One that is not known here warns rather than calms. */
export function signalTone(colour: string | undefined): Tone {
  if (colour === "green") return "success";
  return colour === "yellow" ? "warning" : "danger";
}

export const categoryOf = (risk: CardioRisk) => risk.risk_category_label || risk.risk_category || "—";
