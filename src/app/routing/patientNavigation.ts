/** What the patient's menus, bars and cards may ask for besides going somewhere. */
interface PatientNavigationActions {
  go: (path: string) => void;
  manageProfiles: () => void;
  startNewSession: () => void;
  loadPatientProfile: () => void;
}

const HISTORY = "/paciente/historial";

const NAMED: Record<string, string> = {
  home: "/paciente",
  documents: "/paciente/documentos",
  agenda: "/paciente/tratamientos",
  treatments: "/paciente/tratamientos",
  more: "/paciente/mas",
  search: "/paciente/biblioteca",
  doctors: "/paciente/especialistas",
  specialists: "/paciente/especialistas",
  citas: "/paciente/citas",
  "mis-citas": "/paciente/citas",
};

const pathOf = (name: string) => (Object.hasOwn(NAMED, name) ? NAMED[name] : undefined);

function openChat(actions: PatientNavigationActions) {
  actions.startNewSession();
  actions.go("/paciente/chat");
}

function openHistory(actions: PatientNavigationActions) {
  actions.loadPatientProfile();
  actions.go(HISTORY);
}

/** The patient pages' `onNavigate`: a name or any path. What it does not know leads home. */
export function navigatePatient(target: string, actions: PatientNavigationActions) {
  if (target === "family_profiles") actions.manageProfiles();
  else if (target.startsWith("/")) actions.go(target);
  else if (target === "triage" || target === "general_chat") openChat(actions);
  else if (target === "history" || target === "emergency_passport") openHistory(actions);
  else actions.go(pathOf(target) ?? "/paciente");
}

const TAB_PATHS = ["/cuidador", "/paciente/nutricion", "/paciente/informes"];

/** The tab bar's and the more menu's navigation: it ignores what it does not know. */
export function navigateFromTab(id: string, actions: PatientNavigationActions) {
  if (id === "family_profiles") actions.manageProfiles();
  else if (["ai", "triage", "general_chat"].includes(id)) openChat(actions);
  else if (id === "patients" || id === "history") openHistory(actions);
  else {
    const path = TAB_PATHS.includes(id) ? id : pathOf(id);
    if (path) actions.go(path);
  }
}

/** The same bar on the pages that the root frames itself keeps the conversation. */
export function navigateFromFrame(id: string, go: (path: string) => void) {
  if (id === "ai" || id === "general_chat") go("/paciente/chat");
  else if (id === "treatments" || id === "more") go(NAMED[id]!);
  else go("/paciente");
}
