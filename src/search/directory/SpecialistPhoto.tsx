import { HOSTS } from "@/core/settings";
import { doctorInitials } from "@/listing/doctorInitials";
import { Avatar } from "@/ui/Avatar";
import { VerifiedMark } from "../frame/VerifiedMark";
import type { DirectorySpecialist } from "./api";

interface SpecialistPhotoProps {
  specialist: DirectorySpecialist;
  verifiedLabel: string;
}

/** The photo; without one a drawing, which is always the same for a name. */
export function SpecialistPhoto({ specialist, verifiedLabel }: SpecialistPhotoProps) {
  const { full_name = "", photo_url, verified = false } = specialist;
  const drawing = `${HOSTS.drawnAvatars}/7.x/bottts/svg?seed=${encodeURIComponent(full_name)}`;
  return (
    <VerifiedMark label={verifiedLabel} verified={verified}>
      <Avatar sources={[photo_url, drawing]} fallback={doctorInitials(full_name)} className="size-16" />
    </VerifiedMark>
  );
}
