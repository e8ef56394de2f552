import { insidePhoneShell } from "../phoneShell";
import type { Place, Press } from "../walk/place";
import { fakeGoogleSignIn } from "./google";

const signedOut = (name: string, ...presses: Press[]): Place => ({ name, address: "/login", presses });
const setting = (name: string, ...presses: Press[]): Place => ({
  name,
  account: "patient",
  address: "/paciente/mas",
  presses,
});

const chooseBirthDate: Press = async (page, named) => {
  for (const [part, value] of [
    ["dob_day", "28"],
    ["dob_month", "9"],
    ["dob_year", "1948"],
  ] as const) {
    await page.getByRole("combobox", { name: named(part) }).selectOption(value);
  }
};

export const places: Place[] = [
  signedOut("portal choice"),
  signedOut("languages", "change_language"),
  signedOut("sign-in", "i_am_patient"),
  signedOut("sign-in of doctors", "i_am_doctor"),
  signedOut("sign-up", "i_am_patient", "create_account"),
  signedOut("terms of use", "i_am_patient", "create_account", "signup_terms"),
  signedOut("forgotten password", "i_am_patient", "forgot_link"),
  {
    ...signedOut("sign-up with Google", "i_am_patient", { text: "Google" }),
    use: { googleClientId: "client" },
    prepare: (_, page) => fakeGoogleSignIn(page),
  },
  { name: "new password", address: "/restablecer?token=abc" },
  {
    name: "address confirmed",
    address: "/verificar?token=abc",
    prepare: (backend) => backend.answer("POST /api/auth/verify-email", {}),
  },
  { name: "privacy policy", address: "/legal/privacidad" },
  {
    name: "first form",
    account: "patient",
    address: "/paciente",
    prepare: (_, page) => page.addInitScript(() => sessionStorage.setItem("telau_onboarding", "1")),
    presses: [chooseBirthDate],
  },
  {
    name: "terms gate",
    account: "patient",
    address: "/paciente",
    prepare: (backend) => {
      backend.people.byEmail("patient@demo.test")!.termsAccepted = false;
    },
  },
  {
    name: "update prompt",
    address: "/login",
    only: "phone",
    prepare: (backend, page) => {
      backend.answer("GET /api/version", { version: "v1.1.192", apkUrl: "https://cdn.example/telau.apk" });
      return insidePhoneShell(page, backend, { version: "1.1.190" });
    },
  },
  setting("change of password", "pwd_title"),
  setting("e-mail and telephone", "acct_title"),
  setting("display", "accessibility"),
  setting("my data", "my_data"),
];
