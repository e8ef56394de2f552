import type { ReactNode } from "react";
import { useNavigate } from "react-router";
import type { Root } from "../root";
import { homeOf } from "./routes";
import * as screens from "./screens";

interface VerificationPortalProps {
  root: Root;
  path: string;
}

/** Verifiers get the back office in its frame; anybody else the review alone. */
export function VerificationPortal({ root, path }: VerificationPortalProps) {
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
    "/verificador/soporte": <screens.SupportConversationsPanel {...access} />,
    "/verificador/solicitudes": <screens.WebLeadsPanel {...access} />,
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
