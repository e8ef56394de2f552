import type { ReactNode } from "react";
import { useLocation, useNavigate } from "react-router";
import { LegalPage } from "@/account/LegalPage";
import { LoginScreen } from "@/account/LoginScreen";
import { UpdateModal } from "@/account/UpdateModal";
import { DoctorNav } from "@/doctor/workspace/DoctorNav";
import { useI18n } from "@/i18n/useI18n";
import { BottomNav } from "@/patient/home/BottomNav";
import { FamilyProfilePicker } from "@/patient/home/FamilyProfilePicker";
import { PatientHome } from "@/patient/home/PatientHome";
import { PatientTopNav } from "@/patient/home/PatientTopNav";
import { AuthProvider } from "@/session/auth";
import { type Feature, isFeatureEnabled } from "@/session/features";
import { kioskDocHome, kioskDocSection } from "@/session/kioskDocument";
import type { PatientPageProps } from "@/session/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";
import { ErrorBoundary } from "@/ui/ErrorBoundary";
import { leaveHistoryLayer } from "@/ui/useHistoryLayer";
import { navigateFromFrame, navigateFromTab, navigatePatient } from "./patientNavigation";
import { Redirect } from "./Redirect";
import type { Root } from "./root";
import { decideRoute, doctorSlugOf, homeOf, legalDocumentOf, patientTabOf, type ScreenName } from "./routes";
import * as screens from "./screens";

interface RouteScreenProps {
  root: Root;
}

/** The screen of the current address, with all that it needs from the root. */
export function RouteScreen({ root }: RouteScreenProps) {
  const { pathname, search } = useLocation();
  const { session, acting, booking, familyFlavour, seniorMode } = root;
  const decision = decideRoute({
    path: pathname,
    search,
    signedIn: Boolean(session.token),
    profileChosen: acting.profileChosen,
    role: session.role,
    familyFlavour,
    seniorMode,
    doctorSelected: Boolean(booking.doctorId),
    isEnabled: isFeatureEnabled,
  });

  if ("redirect" in decision) {
    return <Redirect to={decision.redirect} replace={!decision.push} state={decision.state} />;
  }
  if ("feature" in decision) return <SwitchedScreen root={root} feature={decision.feature} />;
  return <NamedScreen root={root} name={decision.screen} path={pathname} search={search} />;
}

/** The properties of every page that shows the patient's top bar. */
function usePatientPage({ access, account, acting, assistant, openProfileChooser, logout }: Root) {
  const navigate = useNavigate();
  const actions = {
    go: (path: string) => void navigate(path),
    manageProfiles: () => openProfileChooser(true),
    startNewSession: assistant.startNewSession,
    loadPatientProfile: account.loadPatientProfile,
  };
  const page: PatientPageProps = {
    ...access,
    onNavigate: (target) => navigatePatient(target, actions),
    userProfile: account.patientProfile,
    // The signed-in person's own name never stands over a relative's data.
    username: acting.activeProfile?.name ?? account.username,
    onLogout: logout,
  };
  return { page, go: actions.go, onTabChange: (id: string) => navigateFromTab(id, actions) };
}

interface NamedScreenProps extends RouteScreenProps {
  name: ScreenName;
  path: string;
  search: string;
}

function NamedScreen({ root, name, path, search }: NamedScreenProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const { session, acting, account, assistant, booking, directory, access } = root;
  const { page, go, onTabChange } = usePatientPage(root);
  const { token } = session;
  const { apiUrl } = access;
  const compact = root.seniorMode || kioskDocSection !== "";
  const goHome = () => go(token ? "/" : "/login");
  const update = <UpdateModal t={t} apiUrl={apiUrl} />;

  const framed = (screen: ReactNode) =>
    compact ? (
      screen
    ) : (
      <>
        <PatientTopNav {...page} activeTab="more" />
        {screen}
        <BottomNav activeTab="more" onTabChange={(id) => navigateFromFrame(id, go)} />
      </>
    );

  const directorySheet = (
    <screens.DoctorDirectoryModal
      isOpen={directory.open}
      onClose={directory.close}
      recommendedSpecialty={directory.specialty}
      apiUrl={apiUrl}
      patientName={page.userProfile?.full_name || page.username}
    />
  );

  const patientPage = (screen: ReactNode) => (
    <>
      {screen}
      {directory.open && directorySheet}
      {update}
      {!compact && <BottomNav activeTab={patientTabOf(path)} onTabChange={onTabChange} />}
    </>
  );

  switch (name) {
    case "FamiliaApp":
      return (
        <>
          <screens.FamiliaApp apiUrl={apiUrl} token={token!} onLogout={root.logout} />
          {update}
        </>
      );
    case "FamilyProfilePicker":
      return (
        <FamilyProfilePicker
          {...access}
          onProfileSelect={root.switchToProfile}
          startInManageMode={acting.chooserManageMode}
        />
      );
    case "ComingSoon":
      return <ComingSoon />;

    case "UrgentDoctor":
      return framed(
        <screens.UrgentDoctor
          {...access}
          onBack={() => navigate(-1)}
          onBookAppointment={() => go("/paciente/especialistas")}
        />,
      );
    case "PatientReports":
      return framed(<screens.PatientReports {...access} onBack={() => go("/paciente/mas")} />);
    case "NutritionDashboard":
      return framed(<screens.NutritionDashboard {...access} onNavigateHome={() => go("/paciente/mas")} />);
    case "CaregiverDashboard":
      return framed(
        <screens.CaregiverDashboard
          {...access}
          patientProfile={account.patientProfile}
          activeName={acting.activeProfile?.name}
          onNavigateHome={() => go("/paciente/mas")}
        />,
      );

    case "DoctorCreateFree":
      return (
        <>
          <screens.DoctorCreateFree
            apiUrl={apiUrl}
            onClose={() => go("/login")}
            onRegistered={(next) => root.signIn(next, "doctor")}
          />
          {update}
        </>
      );
    case "DoctorCreate":
      return (
        <>
          <screens.DoctorCreate apiUrl={apiUrl} onNavigateLogin={() => go("/login")} />
          {update}
        </>
      );
    case "Verification":
      return (
        <ErrorBoundary
          title={t("app_panel_de_verificacion_medica")}
          onGoHome={() => go(session.role === "doctor" ? "/medico" : "/login")}
        >
          <VerificationPortal root={root} path={path} />
          {update}
        </ErrorBoundary>
      );
    case "DoctorGoogleProfilePage":
      return (
        <ErrorBoundary title={t("gpe_page_title")} onGoHome={() => go("/medico")}>
          <screens.DoctorGoogleProfilePage {...access} onBack={() => go("/medico/perfil")} />
          {update}
        </ErrorBoundary>
      );
    case "DoctorProfile":
      return (
        <ErrorBoundary title={t("app_perfil_profesional_medico")} onGoHome={() => go("/medico")}>
          <screens.DoctorProfile
            {...access}
            onBack={() => navigate(-1)}
            onOpenGoogleProfile={() => go("/medico/perfil-google")}
          />
          {update}
        </ErrorBoundary>
      );
    case "DoctorDashboard":
      return (
        <ErrorBoundary title={t("app_portal_medico_telau_ai")} onGoHome={() => go("/medico")}>
          <screens.DoctorDashboard {...access} onLogout={root.logout} />
          <screens.DoctorOnCallDock {...access} />
          {update}
        </ErrorBoundary>
      );

    case "PublicDoctorPage":
      return (
        <>
          <screens.PublicDoctorPage
            apiUrl={apiUrl}
            slug={doctorSlugOf(path)}
            viewMode={token && session.role}
            onBook={({ id }) =>
              token && session.role === "patient" ? booking.book(id, path) : booking.postpone(id, path)
            }
          />
          {update}
        </>
      );
    case "AccountLinkPage":
      return (
        <screens.AccountLinkPage
          key={search}
          apiUrl={apiUrl}
          mode={path === "/verificar" ? "verify" : "reset"}
          onGoLogin={goHome}
        />
      );
    case "LegalPage":
      return <LegalPage doc={legalDocumentOf(path)} onBack={goHome} />;
    case "FollowUpPublicView":
      return <screens.FollowUpPublicView apiUrl={apiUrl} />;
    case "EmergencyPassportView":
      return (
        <>
          <screens.EmergencyPassportView apiUrl={apiUrl} onNavigateLogin={() => go("/login")} />
          {update}
        </>
      );
    case "LoginScreen":
      return (
        <>
          <LoginScreen
            apiUrl={apiUrl}
            onLogin={root.signIn}
            onNavigateDoctorRegister={() => go("/registro/medico")}
          />
          {update}
        </>
      );

    case "PatientMore":
      return (
        <>
          {directory.open && directorySheet}
          <PatientTopNav {...page} activeTab="more" />
          <screens.PatientMore
            {...access}
            onNavigate={onTabChange}
            onLogout={root.logout}
            onSwitchProfile={acting.hasFamilyProfiles ? () => root.openProfileChooser() : undefined}
            onManageProfiles={() => root.openProfileChooser(true)}
          />
          {!compact && <BottomNav activeTab="more" onTabChange={onTabChange} />}
        </>
      );
    case "PatientTreatments":
      return (
        <>
          {directory.open && directorySheet}
          <screens.PatientTreatments {...page} />
          {!compact && <BottomNav activeTab="treatments" onTabChange={onTabChange} />}
        </>
      );
    case "EspecialistasLanding":
      return patientPage(
        <screens.EspecialistasLanding
          {...page}
          onBack={() => go("/paciente")}
          onSelectVideo={(filters) => booking.search("video", filters)}
          onSelectPresencial={(filters) => booking.search("presencial", filters)}
          onMyAppointments={() => go("/paciente/citas")}
        />,
      );
    case "EspecialistasVideoSearch":
      return patientPage(
        <screens.EspecialistasVideoSearch
          {...page}
          initialFilters={booking.filters}
          onBack={() => go("/paciente/especialistas")}
          onSelectDoctor={(id) => booking.showDoctor(id, path)}
          onBookDoctor={(id) => booking.book(id, path)}
        />,
      );
    case "EspecialistasPresencialSearch":
      return patientPage(
        <screens.EspecialistasPresencialSearch
          {...page}
          initialFilters={booking.filters}
          onBack={() => go("/paciente/especialistas")}
          onSelectDoctor={(id) => booking.showDoctor(id, path)}
        />,
      );
    case "EspecialistaDetail":
      return patientPage(
        <screens.EspecialistaDetail
          {...page}
          doctorId={booking.doctorId}
          onBack={booking.leaveDoctor}
          onBook={() => booking.book(undefined, path)}
        />,
      );
    case "BookAppointment":
      return patientPage(
        <screens.BookAppointment
          {...page}
          token={token}
          doctorId={booking.doctorId!}
          onBack={booking.leaveBooking}
          onBooked={() => go("/paciente/citas")}
          onViewProfile={booking.showBookedDoctor}
        />,
      );
    case "MisCitas":
      return patientPage(<screens.MisCitas {...page} onBack={() => go("/paciente")} />);
    case "MedicalHistory":
      return patientPage(
        <screens.MedicalHistory
          {...page}
          patientProfile={account.patientProfile}
          profileLoaded={account.profileLoaded}
          setPatientProfile={account.setPatientProfile}
          savePatientProfile={account.savePatientProfile}
          embedded={compact}
          onBack={kioskDocSection ? undefined : () => go("/paciente")}
        />,
      );
    case "SeniorHome":
      return (
        <>
          <screens.SeniorHome {...page} onExitSeniorMode={root.exitSeniorMode} />
          {update}
        </>
      );
    case "PatientHome":
    case "Biblioteca":
      return patientPage(
        <>
          <PatientHome {...page} onAddAttachments={assistant.onAddAttachments} />
          {name === "Biblioteca" && (
            <screens.ConsensusMeterModal
              {...access}
              isOpen
              audience="patient"
              onClose={() => {
                if (!kioskDocHome() && !leaveHistoryLayer()) navigate("/paciente", { replace: true });
              }}
            />
          )}
        </>,
      );
    case "DocumentAnalyzer":
      return patientPage(
        <screens.DocumentAnalyzer
          {...page}
          onBack={() => go("/paciente")}
          onOpenDoctorDirectory={(specialty) =>
            directory.show(specialty || t("doctoronboarding_traumatologia"))
          }
          onAskFollowUp={assistant.onAskFollowUp}
        />,
      );
    case "Asistente":
      return (
        <>
          <screens.PatientChat {...assistant} {...page} patientProfile={account.patientProfile} />
          {directory.open && directorySheet}
          {update}
        </>
      );
  }
}

interface VerificationPortalProps extends RouteScreenProps {
  path: string;
}

function VerificationPortal({ root, path }: VerificationPortalProps) {
  const navigate = useNavigate();
  const { access, session, account, logout } = root;
  const review = (
    <screens.VerificationDetail
      {...access}
      onBack={session.role === "doctor" ? () => navigate("/medico") : undefined}
      onLogout={logout}
    />
  );
  if (session.role !== "verifier") return review;

  const pages: Record<string, ReactNode> = {
    "/verificador/cargar-medicos": <screens.CargarMedicos {...access} />,
    "/verificador/boletines": <screens.Boletines {...access} />,
    "/verificador/soporte": <screens.SupportConversationsPanel {...access} inline />,
    "/verificador/solicitudes": <screens.WebLeadsPanel {...access} inline />,
  };
  return (
    <screens.VerifierLayout
      path={path.startsWith("/verificacion") ? homeOf("verifier") : path}
      onNavigate={(target) => void navigate(target)}
      onLogout={logout}
      username={account.username}
    >
      {Object.hasOwn(pages, path) ? pages[path] : review}
    </screens.VerifierLayout>
  );
}

interface SwitchedScreenProps extends RouteScreenProps {
  feature: Feature;
}

/** Screens behind a build setting read the session themselves; the root only puts the bars around them. */
function SwitchedScreen({ root, feature }: SwitchedScreenProps) {
  const { session, access, logout } = root;
  const { page, go } = usePatientPage(root);
  const isDoctor = session.role === "doctor";
  const Conversations = isDoctor ? screens.DoctorMedicalChat : screens.PatientMedicalChat;
  return (
    <AuthProvider token={session.token} viewMode={session.role}>
      {isDoctor ? (
        <DoctorNav {...access} active={feature} onLogout={logout} />
      ) : (
        <PatientTopNav {...page} activeTab="chat" />
      )}
      {feature === "chat" && <Conversations />}
      {feature === "alerts" && <screens.MedicalAlerts />}
      {feature === "search" && <screens.MedicalSearchV1 />}
      {feature === "preview" && <screens.ViewPreview />}
      {!isDoctor && <BottomNav activeTab="home" onTabChange={(id) => navigateFromFrame(id, go)} />}
    </AuthProvider>
  );
}
