import type { Role } from "@/session/auth";
import type { AuthResult } from "./api";

type Admission =
  { error: "portal_role_mismatch" | "server_connection_error" } | { token: string; role: Role };

/** Whether an answer opens the chosen portal, and as whom. An administrator may enter by any of them. */
export function admit(answer: AuthResult, portal: Role | undefined): Admission {
  const role = answer.role || "patient";
  if (portal && role !== portal && role !== "admin") return { error: "portal_role_mismatch" };
  const token = answer.token || answer.access_token;
  if (!token) return { error: "server_connection_error" };
  return { token, role: role === "admin" ? (portal ?? "verifier") : role };
}
