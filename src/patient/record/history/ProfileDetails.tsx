import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import type { DocumentFactSet } from "@/health/facts";
import type { PatientProfile } from "@/health/patientProfile";
import { DocumentFacts } from "@/patient/assistant/DocumentFacts";
import { onDemand } from "@/session/onDemand";
import { Card } from "@/ui/Card";
import { LoadingState } from "@/ui/LoadingState";
import { ContactRow } from "./ContactRow";
import { MoreData } from "./MoreData";
import { ProfileActions } from "./ProfileActions";
import { ProfileLists } from "./ProfileLists";
import { ValueTiles } from "./ValueTiles";

const HealthOverview = onDemand(
  async () => (await import("../HealthOverview")).HealthOverview,
  <LoadingState />,
);

interface ProfileDetailsProps {
  access: BackendAccess;
  profile: PatientProfile;
  name: string;
  embedded: boolean;
  /** Each change reads the documents again. */
  reloadKey: number;
  onEdit: () => void;
}

/** All that stands below the identity card. */
export function ProfileDetails({ access, embedded, reloadKey, ...actions }: ProfileDetailsProps) {
  const { profile } = actions;
  const [facts, setFacts] = useState<DocumentFactSet>();

  if (embedded) {
    return (
      <>
        <HealthOverview {...access} profile={profile} reloadKey={reloadKey} />
        <MoreData profile={profile} />
        <ProfileActions {...actions} size="lg" />
      </>
    );
  }
  return (
    <>
      <DocumentFacts authHeaders={access.authHeaders} onFacts={setFacts} reloadKey={reloadKey} />
      <ValueTiles profile={profile} />
      <ProfileActions {...actions} size="md" />
      <ProfileLists profile={profile} facts={facts} />
      <Card className="p-4 sm:p-5">
        <ContactRow contact={profile.emergency_contact} alwaysPhone />
      </Card>
    </>
  );
}
