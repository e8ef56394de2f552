import type { Place, Press } from "../../walk/place";

const WIZARD = "/registro/medico";
const tick =
  (box: number): Press =>
  (page) =>
    page.getByRole("checkbox").nth(box).check();

const toStep2: Press[] = [
  { fill: "step1personal_ingresa_tu_nombre", with: "Laura" },
  { fill: "step1personal_ingresa_tus_apellidos", with: "Gómez Ruiz" },
  { fill: "step1personal_correo_electronico", with: "laura@example.com" },
  { fill: "step1personal_crea_una_contrasena_segura", with: "Secreta-123" },
  { fill: "step1personal_confirma_tu_contrasena", with: "Secreta-123" },
  (page) =>
    page
      .locator("input[type=file]")
      .first()
      .setInputFiles({
        name: "documento de identidad por las dos caras.pdf",
        mimeType: "application/pdf",
        buffer: Buffer.from("%PDF"),
      }),
  tick(0),
  tick(1),
  "continue_btn",
];
const toStep3: Press[] = [
  ...toStep2,
  { fill: "step2professional_escribe_tu_especialidad", with: "Cardiología" },
  { fill: "profile_years_experience", with: "12" },
  "continue_btn",
];
const toStep4: Press[] = [...toStep3, "confirm_and_continue"];

const profile = { account: "doctor", address: "/medico/perfil" } as const;
const schedule = { account: "doctor", address: "/medico/horarios" } as const;
const preview = { account: "doctor", address: "/doctor/preview", use: { allFeatures: true } } as const;

export const places: Place[] = [
  { name: "wizard-personal", address: WIZARD },
  { name: "wizard-professional", address: WIZARD, presses: toStep2 },
  { name: "wizard-listing", address: WIZARD, presses: [...toStep2, "gpe_open_button"] },
  { name: "wizard-review", address: WIZARD, presses: toStep3 },
  { name: "wizard-optional", address: WIZARD, presses: toStep4 },
  {
    name: "wizard-done",
    address: WIZARD,
    prepare: (backend) => backend.refuse("POST /api/doctor-profile/media", 503),
    presses: [...toStep4, "save_and_continue", (page) => page.getByRole("alert").waitFor()],
  },
  { name: "camera", address: WIZARD, use: { permissions: ["camera"] }, presses: ["dcf_take_photo"] },
  { name: "camera-refused", address: WIZARD, presses: ["dcf_take_photo"] },
  {
    name: "quick-signup",
    address: "/registro/medico/gratis",
    presses: [
      (page) =>
        page.locator("input[type=file]").setInputFiles({
          name: "tarjeta profesional.pdf",
          mimeType: "application/pdf",
          buffer: Buffer.from("%PDF"),
        }),
    ],
  },

  { name: "editor-personal", ...profile },
  { name: "editor-personal-editing", ...profile, presses: ["edit_profile"] },
  { name: "editor-professional", ...profile, presses: ["tab_professional"] },
  {
    name: "editor-professional-editing",
    ...profile,
    presses: ["edit_profile", "tab_professional", "add_study"],
  },
  { name: "editor-documents", ...profile, presses: ["tab_documents"] },
  { name: "editor-availability", ...profile, presses: ["tab_availability"] },
  { name: "editor-security", ...profile, presses: ["tab_security"] },

  { name: "schedule", ...schedule },
  {
    name: "schedule-forms",
    ...schedule,
    prepare: (backend) => {
      backend.answer("GET /api/doctors/me/fees", [{ modality: "video", price: 40.5, currency: "EUR" }]);
      backend.answer("GET /api/doctors/me/exceptions", [
        {
          id: 1,
          kind: "unavailable",
          start_at: "2031-08-03T22:00:00Z",
          end_at: "2031-08-17T21:59:00Z",
          reason: "Vacaciones",
        },
      ]);
    },
    presses: ["fees_new", { text: /09:00–13:00/ }, "sched_range_add", "sched_add_extra"],
  },
  {
    name: "schedule-no-listing",
    ...schedule,
    account: "pending",
    use: { expectedError: /status of 40[34]/ },
  },

  { name: "public-form", account: "doctor", address: "/medico/perfil-publico" },
  {
    name: "public-form-prefix",
    account: "doctor",
    address: "/medico/perfil-publico",
    presses: [{ text: /\+34/ }],
  },
  { name: "practice", account: "doctor", address: "/medico/perfil-google" },
  { name: "own-page", account: "doctor", address: "/medico?preview=11" },
  { name: "mock-up", ...preview },
  { name: "mock-up-location", ...preview, presses: [{ text: "Ubicación y contacto" }] },
  { name: "mock-up-reviews", ...preview, presses: [{ text: "Opiniones" }] },
];
