import { onDemand } from "@/session/onDemand";
import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";

/** Screens of the workspace whose code is fetched when they are first opened. */
export const DoctorPatientsView = onDemand(
  async () => (await import("../patients/DoctorPatientsView")).DoctorPatientsView,
);
export const DoctorMore = onDemand(async () => (await import("./DoctorMore")).DoctorMore);
export const DoctorDocumentUpload = onDemand(
  async () => (await import("../upload/DoctorDocumentUpload")).DoctorDocumentUpload,
);

export const MedicalSearchModal = onDemand(
  async () => (await import("@/doctor/clinical/MedicalSearchModal")).MedicalSearchModal,
);
export const SupportChat = sheetOnDemand(
  async () => (await import("@/patient/home/SupportChat")).SupportChat,
);
export const ConsultationTranscriber = onDemand(
  async () => (await import("@/doctor/clinical/ConsultationTranscriber")).ConsultationTranscriber,
);

export const DoctorAppointments = onDemand(
  async () => (await import("@/doctor/practice/DoctorAppointments")).DoctorAppointments,
);
export const AccountingPanel = onDemand(
  async () => (await import("@/doctor/practice/AccountingPanel")).AccountingPanel,
);
export const ReviewsInbox = onDemand(
  async () => (await import("@/doctor/practice/ReviewsInbox")).ReviewsInbox,
);
export const BookingLinkCard = onDemand(
  async () => (await import("@/doctor/practice/BookingLinkCard")).BookingLinkCard,
);

export const DoctorProfile = onDemand(
  async () => (await import("@/doctor/profile/DoctorProfile")).DoctorProfile,
);
export const DoctorScheduleEditor = onDemand(
  async () => (await import("@/doctor/profile/DoctorScheduleEditor")).DoctorScheduleEditor,
);
export const DoctorProfileForm = onDemand(
  async () => (await import("@/doctor/profile/DoctorProfileForm")).DoctorProfileForm,
);
export const OfficePhotosEditor = onDemand(
  async () => (await import("@/doctor/profile/OfficePhotosEditor")).OfficePhotosEditor,
);

export const ConsultReports = onDemand(
  async () => (await import("@/conversations/ConsultReports")).ConsultReports,
);
export const DoctorFollowUp = onDemand(
  async () => (await import("@/conversations/DoctorFollowUp")).DoctorFollowUp,
);
