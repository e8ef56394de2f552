import { createContext, type ReactNode, useContext, useMemo } from "react";
import { API_BASE } from "@/core/backend";
import { headersFor } from "@/core/identity";
import { readClaims } from "@/core/token";

export type Role = "patient" | "doctor" | "verifier";

interface AuthContextValue {
  user?: { id: string; role: string; email?: string };
  token?: string;
  viewMode?: Role;
  apiUrl: string;
  authHeaders: Record<string, string>;
  /** Signs requests to the backend itself; another site never gets the token. */
  fetchWithAuth: (address: string, options?: RequestInit) => Promise<Response>;
}

function authValue(token?: string, viewMode?: Role): AuthContextValue {
  const claims = readClaims(token);
  const authHeaders = token ? headersFor(token) : {};
  return {
    user: claims && { id: claims.sub ?? "", role: viewMode ?? claims.role ?? "patient", email: claims.email },
    token,
    viewMode,
    apiUrl: API_BASE,
    authHeaders,
    fetchWithAuth: (address, options) => {
      const url = new URL(address, API_BASE);
      const headers = new Headers(options?.headers);
      if (token && url.origin === new URL(API_BASE).origin) headers.set("Authorization", `Bearer ${token}`);
      return fetch(url, { ...options, headers });
    },
  };
}

const AuthContext = createContext(authValue());

interface AuthProviderProps {
  token?: string;
  viewMode?: Role;
  children: ReactNode;
}

/** Session of the screens that take no properties. They always act as the signed-in person. */
export function AuthProvider({ token, viewMode, children }: AuthProviderProps) {
  const value = useMemo(() => authValue(token, viewMode), [token, viewMode]);
  return <AuthContext value={value}>{children}</AuthContext>;
}

export const useAuth = () => useContext(AuthContext);
