import { useEffect, useState } from "react";
import { readSession, writeSession } from "@/core/storage";
import { EVIDENCE_QUESTION_KEY } from "@/session/healthDataInTab";

/** The question that the doctor's home has left for the search, else "". It is handed over once. */
export function useLeftQuestion(): string {
  const [question] = useState(() => readSession(EVIDENCE_QUESTION_KEY) ?? "");
  useEffect(() => {
    writeSession(EVIDENCE_QUESTION_KEY, undefined);
  }, []);
  return question;
}
