import { useCallback, useState } from "react";
import {
  type ActiveProfile,
  type FamilyProfile,
  readActiveProfile,
  shortNameOf,
  storeActiveProfile,
} from "@/session/activeProfile";

interface Choice {
  profileChosen: boolean;
  /** The relative acted for; none for oneself. */
  targetPatientId?: string;
  activeProfile?: ActiveProfile;
  hasFamilyProfiles: boolean;
  chooserManageMode: boolean;
}

const NOBODY: Choice = { profileChosen: false, hasFamilyProfiles: false, chooserManageMode: false };

function storedChoice(): Choice {
  const record = readActiveProfile();
  if (!record) return NOBODY;
  return {
    profileChosen: true,
    targetPatientId: record.targetPatientId?.toString(),
    activeProfile: record.activeProfile ?? undefined,
    hasFamilyProfiles: Boolean(record.hasFamilyProfiles),
    chooserManageMode: false,
  };
}

export interface ActingFor extends Choice {
  choose: (profile?: FamilyProfile, count?: number) => void;
  /** Back to the chooser. */
  undo: (manage?: boolean) => void;
}

/** For whom the signed-in person uses the application: for oneself, or for a relative. */
export function useActingFor(): ActingFor {
  const [choice, setChoice] = useState(storedChoice);

  const choose = useCallback((profile?: FamilyProfile, count = 1) => {
    const relative = profile && !profile.is_self ? profile : undefined;
    const next = {
      targetPatientId: relative && String(relative.user_id),
      activeProfile: relative && {
        name: shortNameOf(relative),
        relationship: relative.relationship,
      },
      hasFamilyProfiles: count > 1,
    };
    storeActiveProfile(next);
    setChoice({ ...next, profileChosen: true, chooserManageMode: false });
  }, []);

  const undo = useCallback((manage = false) => {
    storeActiveProfile(undefined);
    setChoice({ ...NOBODY, chooserManageMode: manage });
  }, []);

  return { ...choice, choose, undo };
}
