import { useLocation, useNavigate } from "react-router";
import { LoginScreen } from "@/account/LoginScreen";
import { useI18n } from "@/i18n/useI18n";
import { FamilyProfilePicker } from "@/patient/home/FamilyProfilePicker";
import { isFeatureEnabled } from "@/session/features";
import { ComingSoon } from "@/ui/ComingSoon";
import { useScreenTitle } from "@/ui/display/tabTitle";
import { ErrorBoundary } from "@/ui/layers/ErrorBoundary";
import { OverlayBoundary } from "@/ui/layers/OverlayBoundary";
import type { Root } from "../root";
import { PatientPage } from "./PatientPage";
import { Redirect } from "./Redirect";
import { decideRoute, doctorSlugOf, legalDocumentOf, type ScreenName } from "./routes";
import { ShellUpdate } from "./ShellUpdate";
import { SwitchedScreen } from "./SwitchedScreen";
import * as screens from "./screens";
import { titleOf } from "./screenTitles";
import { VerificationPortal } from "./VerificationPortal";

interface RouteScreenProps {
  root: Root;
}

/** The screen of the current address, with all that it needs from the root. */
export function RouteScreen({ root }: RouteScreenProps) {
  const { t } = useI18n();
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
  const title = titleOf(decision);
  useScreenTitle(title && t(title));

  if ("redirect" in decision) {
    return <Redirect to={decision.redirect} replace={!decision.push} state={decision.state} />;
  }
  if ("feature" in decision) return <SwitchedScreen root={root} feature={decision.feature} />;
  return <NamedScreen root={root} name={decision.screen} path={pathname} search={search} />;
}

interface NamedScreenProps extends RouteScreenProps {
  name: ScreenName;
  path: string;
  search: string;
}

function NamedScreen({ root, name, path, search }: NamedScreenProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const { session, booking, access } = root;
  const { token } = session;
  const { apiUrl } = access;
  const go = (to: string) => void navigate(to);
  const goHome = () => go(token ? "/" : "/login");
  const update = <ShellUpdate apiUrl={apiUrl} />;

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
          startInManageMode={root.acting.chooserManageMode}
        />
      );
    case "ComingSoon":
      return <ComingSoon />;

    case "DoctorCreateFree":
      return (
        <>
          <screens.DoctorCreateFree
            apiUrl={apiUrl}
            onClose={() => go("/login")}
            onRegistered={(next, options) => root.signIn(next, "doctor", options)}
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
        <>
          <ErrorBoundary title={t("app_portal_medico_telau_ai")} onGoHome={() => go("/medico")}>
            <screens.DoctorDashboard {...access} onLogout={root.logout} />
          </ErrorBoundary>
          <OverlayBoundary>
            <screens.DoctorOnCallDock {...access} />
          </OverlayBoundary>
          {update}
        </>
      );

    case "ListingPreview":
      return <screens.ListingPreview {...access} />;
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
      return <screens.LegalPage doc={legalDocumentOf(path)} onBack={goHome} />;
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
    default:
      return <PatientPage root={root} name={name} path={path} />;
  }
}
