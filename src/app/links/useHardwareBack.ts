import { useEffect, useEffectEvent } from "react";
import { useNavigate } from "react-router";
import { listenToShell } from "@/core/native";
import type { Role } from "@/session/auth";
import { runTopBackHandler } from "@/ui/layers/backHandlers";
import { askToLeave } from "@/ui/layers/leaveGuards";
import { homeOf } from "../routing/routes";

/** Where "back" leaves the application. */
const FIRST_PAGES = ["/", "/login", "/paciente", "/medico", "/verificador", "/familia"];

/** The router's own record in the current history entry. */
interface HistoryEntry {
  /** Its number within this session. */
  idx?: number;
  usr?: { doctorScreen?: string } | null;
}

/** The phone's back button: closes what is open, then goes back, then leaves the application. */
export function useHardwareBack(role: Role) {
  const navigate = useNavigate();

  const goBack = useEffectEvent((exit: () => Promise<void>) => {
    if (runTopBackHandler()) return;
    const path = window.location.pathname;
    const entry = window.history.state as HistoryEntry | null;
    const doctorScreen = path === "/medico" ? entry?.usr?.doctorScreen : undefined;
    const isInnerScreen = doctorScreen !== undefined && doctorScreen !== "home";
    if (FIRST_PAGES.includes(path) && !isInnerScreen) askToLeave(() => void exit());
    else if (entry?.idx) void navigate(-1);
    else void navigate(homeOf(role), { replace: true });
  });
  useEffect(() => listenToShell(({ app }) => app.onBackButton(() => goBack(() => app.exit()))), []);
}
