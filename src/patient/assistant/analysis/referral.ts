import { type DocumentAnalysis, itemText } from "@/health/documents";

/** Words that point to a specialty; the first row that fits decides. */
const ReferralKeywords: [words: string[], specialty: string][] = [
  [["fractur", "rotura", "óseo", "esguince"], "Traumatología"],
  [["troponin", "cardio", "colesterol"], "Cardiología"],
  [["glucosa", "diabetes", "tiroides"], "Endocrinología"],
  [["creatinina", "renal"], "Nefrología"],
  [["pulmonar", "asma", "tórax"], "Neumología"],
];

/** The specialty that a document belongs to, by its Spanish name: the backend's word, else the document's own. */
export function relatedSpecialty({
  smart_referral,
  summary,
  diagnosticos,
  hallazgos,
}: DocumentAnalysis): string {
  if (smart_referral?.specialty) return smart_referral.specialty;
  const text = [summary, ...(diagnosticos ?? []).map(itemText), ...(hallazgos ?? []).map(itemText)]
    .join(" ")
    .toLowerCase();
  return (
    ReferralKeywords.find(([words]) => words.some((word) => text.includes(word)))?.[1] ?? "Medicina General"
  );
}
