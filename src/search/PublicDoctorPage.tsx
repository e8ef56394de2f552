import { ComingSoon } from "@/ui/ComingSoon";

export interface PublicDoctorPageProps {
  apiUrl: string;
  slug: string;
  viewMode?: string;
  onBook: (doctor: { id: string }) => void;
}

export function PublicDoctorPage(_props: PublicDoctorPageProps) {
  return <ComingSoon />;
}
