/*
 * Sums up age and blood type in one line above a fixed note. The line is left out when neither is
 * known, also while there is no profile yet.
 */
import { dotted } from "@/health/freeText";
import type { PatientProfile } from "@/health/patientProfile";
import { ageOf } from "@/health/profileValues";
import { InfoNote } from "./InfoNote";
import { useWording } from "./wording";

export function Basics({ profile = {} }: { profile?: Partial<PatientProfile> }) {
  const { say } = useWording();
  const age = ageOf(profile) ?? 0;
  // An unknown age has become 0 and shows nothing; 1 to 129 are shown.
  const years = age > 0 && age < 130 && say("sh_years", { n: age });
  const blood = profile.blood_type !== "N/A" && profile.blood_type;

  return (
    <>
      {(years || blood) && (
        <p className="text-lg font-semibold">
          {dotted(years, blood && `${say("sh_blood")}: `)}
          <bdi>{blood}</bdi>
        </p>
      )}
      <InfoNote>{say("sh_cite_note")}</InfoNote>
    </>
  );
}
