import type { BackendAccess } from "@/core/request";
import type { FamilyProfile } from "@/session/activeProfile";
import type { Role } from "@/session/auth";
import type { AccountData } from "./useAccountData";
import type { ActingFor } from "./useActingFor";
import type { AssistantState } from "./useAssistant";
import type { BookingRoad } from "./useBookingRoad";
import type { Directory } from "./useDirectory";
import type { Session } from "./useSession";

/** All that outlives a screen, as the route table hands it out. */
export interface Root {
  session: Session;
  acting: ActingFor;
  account: AccountData;
  assistant: AssistantState;
  booking: BookingRoad;
  directory: Directory;
  access: BackendAccess;
  familyFlavour: boolean;
  seniorMode: boolean;
  exitSeniorMode: () => void;
  signIn: (token: string, role?: Role) => void;
  logout: () => void;
  switchToProfile: (profile?: FamilyProfile, count?: number) => void;
  openProfileChooser: (manage?: boolean) => void;
}
