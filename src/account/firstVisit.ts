import { readSession, writeSession } from "@/core/storage";

/** Marks a tab in which an account was created and the first-login form not yet dealt with. */
const KEY = "telau_onboarding";

export const isOnboardingPending = () => readSession(KEY) === "1";
export const startOnboarding = () => writeSession(KEY, "1");
export const endOnboarding = () => writeSession(KEY, undefined);
