import { useEffect, useEffectEvent } from "react";
import type { BackendAccess } from "@/core/request";
import { requestJson } from "@/core/request";
import type { FamilyProfile } from "@/session/activeProfile";

export interface FamilyProfilePickerProps extends BackendAccess {
  onProfileSelect: (profile?: FamilyProfile, count?: number) => void;
  startInManageMode?: boolean;
}

/** Everybody who signs in passes here. In its least form it always hands back the own profile. */
export function FamilyProfilePicker({ apiUrl, authHeaders, onProfileSelect }: FamilyProfilePickerProps) {
  const select = useEffectEvent((count?: number) => onProfileSelect(undefined, count));

  useEffect(() => {
    const calling = new AbortController();
    const choose = (count?: number) => {
      if (!calling.signal.aborted) select(count);
    };
    requestJson<{ profiles?: FamilyProfile[] }>({ apiUrl, authHeaders }, "/api/auth/profiles", {
      signal: calling.signal,
    }).then(
      (answer) => choose(answer.profiles?.length),
      () => choose(),
    );
    return () => calling.abort();
  }, [apiUrl, authHeaders]);
  return null;
}
