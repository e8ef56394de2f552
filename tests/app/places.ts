import type { Place } from "../walk/place";

export const places: Place[] = [
  { name: "coming soon", account: "patient", address: "/fee-payments" },
  {
    name: "screen that failed",
    account: "patient",
    address: "/paciente/citas",
    use: { expectedError: /MisCitas/ },
    prepare: (_, page) => page.route("**/hashed/MisCitas*.js", (route) => route.abort()),
  },
];
