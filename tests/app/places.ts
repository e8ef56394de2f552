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
  {
    name: "list that failed",
    account: "patient",
    address: "/paciente/citas",
    use: { expectedError: /status of 5/ },
    prepare: (backend) => backend.refuse("GET /api/appointments/me", 500),
  },
];
