import type { Feature } from "@/session/features";
import type { Decision, ScreenName } from "./routes";

/** Without a text the screen names the tab itself, or leaves it the title of the site. */
const TITLES = {
  AccountLinkPage: "patient_nav_my_account",
  Asistente: "ask_zorvane",
  Biblioteca: "patienthome_descubre_avances_medicos",
  BookAppointment: "book_title",
  CaregiverDashboard: "caregiver_panel_title",
  ComingSoon: "coming_soon_title",
  DoctorCreate: "create_account",
  DoctorCreateFree: "create_account",
  DoctorDashboard: undefined,
  DoctorGoogleProfilePage: "gpe_page_title",
  DoctorProfile: "app_perfil_profesional_medico",
  DocumentAnalyzer: "patienttopnav_mis_documentos",
  EmergencyPassportView: "patienttopnav_pasaporte_qr_de_emergencia",
  EspecialistaDetail: "doctordirectorymod_acerca_del_especialista",
  EspecialistasLanding: "nav_short_specialists",
  EspecialistasPresencialSearch: "book_modality_in_person",
  EspecialistasVideoSearch: "detail_action_video",
  FamiliaApp: "caregiver_panel_title",
  FamilyProfilePicker: "fam_who",
  FollowUpPublicView: "ht_followup",
  LegalPage: undefined,
  ListingPreview: "sched_preview",
  LoginScreen: "login_button",
  MedicalHistory: "patienttopnav_mi_perfil",
  MisCitas: "appts_title",
  NutritionDashboard: "nutri_title",
  PatientHome: "home",
  PatientMore: "patienttopnav_more_options",
  PatientReports: "preport_title",
  PatientTreatments: "bottomnav_mi_tratamiento",
  PublicDoctorPage: undefined,
  SeniorHome: "home",
  UrgentDoctor: "urgent_request",
  Verification: "app_panel_de_verificacion_medica",
  alerts: "dnav_treatments",
  chat: "dnav_consults",
  preview: "mchat_preview",
  search: "dnav_evidence",
} as const satisfies Record<ScreenName | Feature, string | undefined>;

/** The key of the text that names a route's screen in the browser's tab. */
export function titleOf(decision: Decision) {
  if ("redirect" in decision) return undefined;
  return TITLES["screen" in decision ? decision.screen : decision.feature];
}
