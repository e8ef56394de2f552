import { type Ask, accountOf } from "../api";

/** The application lets anybody open the back office: here is where it is closed. */
export const requireStaff = (c: Ask) => accountOf(c, "verifier", "admin");
