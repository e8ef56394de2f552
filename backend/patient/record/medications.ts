import { type Api, bodyOf, patientOf, refuse } from "../../api";
import { DEMO_IDS } from "../../demoPeople";
import { demoPatientOf } from "../../doctor/workspace/demoPatients";
import { kept } from "../../kept";
import type { Person } from "../../people";

type Moment = "desayuno" | "almuerzo" | "cena" | "acostarse";

interface Dose {
  time: string | null;
  taken: boolean;
  taken_time: string | null;
}

interface Medication {
  id: number;
  medication_name: string;
  dosage: string;
  frequency: string;
  time_of_day: string;
  moments: Moment[];
  times_suggested: string[] | null;
  as_needed: boolean;
  doses: Dose[];
}

type Details = Pick<Medication, "medication_name" | "dosage" | "frequency" | "time_of_day"> & {
  moments?: Moment[];
};

const mealTimes = kept(
  (_person: Person): Record<Moment, string> => ({
    desayuno: "08:00",
    almuerzo: "14:00",
    cena: "21:00",
    acostarse: "23:00",
  }),
);

/** The medicines of a person with today's doses. */
export function medicationsOf(person: Person): Medication[] {
  const plan = planOf(person);
  if (plan.day !== today()) {
    plan.day = today();
    for (const dose of plan.medications.flatMap(({ doses }) => doses)) {
      Object.assign(dose, { taken: false, taken_time: null });
    }
  }
  return plan.medications;
}

const today = () => new Date().toLocaleDateString("sv");

const planOf = kept((person: Person) => {
  const written =
    demoMedications[person.id] ?? demoPatientOf(person.id)?.medications?.map((words) => take(...words));
  const medications = (written ?? []).map((details) => medicationOf(person, details));
  // A day like any other: what was due is taken, only the last doses are not. The father forgets his for longer.
  const untakenMinutes = person.id === DEMO_IDS.father ? 300 : 45;
  const recently = clock(new Date(Date.now() - untakenMinutes * 60_000));
  for (const dose of medications.flatMap(({ doses }) => doses)) {
    if (dose.time && dose.time < recently) Object.assign(dose, { taken: true, taken_time: dose.time });
  }
  return { day: today(), medications };
});

const clock = (date: Date) => date.toTimeString().slice(0, 5);

const demoMedications: Record<string, Details[]> = {
  [DEMO_IDS.patient]: [
    take("Levotiroxina", "50 mcg", "1 vez al día", "08:00"),
    take("Vitamina D3", "1 cápsula de 1000 UI", "1 vez al día", "14:00"),
    take("Ibuprofeno", "400 mg", "Si hay dolor", ""),
  ],
  [DEMO_IDS.family]: [take("Hierro", "80 mg", "1 vez al día", "09:00")],
  [DEMO_IDS.father]: [
    take("Enalapril", "10 mg", "Cada 12 horas", "08:00, 20:00"),
    take("Metformina", "850 mg", "Con las comidas", "", ["desayuno", "almuerzo", "cena"]),
    take("Atorvastatina", "20 mg", "1 vez al día", "22:00"),
    take("Apixabán", "5 mg", "Cada 12 horas", "09:00, 21:00"),
  ],
  [DEMO_IDS.mother]: [
    take("Omeprazol", "20 mg", "1 vez al día", "07:30"),
    take("Calcio y vitamina D", "1 comprimido", "Con la comida", "", ["almuerzo"]),
  ],
};

function take(
  medication_name: string,
  dosage: string,
  frequency: string,
  time_of_day: string,
  moments?: Moment[],
): Details {
  return { medication_name, dosage, frequency, time_of_day, moments };
}

let lastId = 100;

function medicationOf(person: Person, details: Details): Medication {
  const as_needed = /dolor|si precisa|si es necesario/i.test(details.frequency);
  const medication: Medication = {
    id: ++lastId,
    ...details,
    moments: details.moments ?? [],
    times_suggested: null,
    as_needed,
    doses: [],
  };
  schedule(person, medication);
  return medication;
}

/** Doses follow the moments of the day, else the written times; what was taken stays taken. */
function schedule(person: Person, medication: Medication) {
  const times = medication.moments.length
    ? medication.moments.map((moment) => mealTimes(person)[moment])
    : (medication.time_of_day.match(/\d{1,2}:\d{2}/g) ?? []).map((time) => time.padStart(5, "0"));
  const before = medication.doses;
  medication.doses = (times.length ? times.sort() : [null]).map(
    (time) => before.find((dose) => dose.time === time) ?? { time, taken: false, taken_time: null },
  );
}

export function medicationRoutes(api: Api) {
  api.get("/api/medications", (c) =>
    c.json({
      date: today(),
      reminders: medicationsOf(patientOf(c)).map((medication) => {
        const doses_taken = medication.doses.filter((dose) => dose.taken).length;
        const doses_total = medication.doses.length;
        return { ...medication, doses_taken, doses_total, taken_today: doses_taken === doses_total };
      }),
    }),
  );
  api.post("/api/medications", async (c) => {
    const person = patientOf(c);
    const {
      medication_name = "",
      dosage = "",
      frequency = "",
      time_of_day = "",
      moments,
    } = await bodyOf<Details>(c);
    if (!medication_name.trim()) refuse(422, "Escribe el nombre del medicamento.");
    const medication = medicationOf(person, { medication_name, dosage, frequency, time_of_day, moments });
    medicationsOf(person).push(medication);
    return c.json(medication, 201);
  });

  api.get("/api/medications/moments", (c) => c.json({ times: mealTimes(patientOf(c)) }));
  api.put("/api/medications/moments", async (c) => {
    const person = patientOf(c);
    const { times } = await bodyOf<{ times: Partial<Record<Moment, string>> }>(c);
    Object.assign(mealTimes(person), times);
    for (const medication of medicationsOf(person)) schedule(person, medication);
    return c.json({ times: mealTimes(person) });
  });

  const find = (person: Person, id: string) =>
    medicationsOf(person).find((medication) => String(medication.id) === id) ??
    refuse(404, "Este medicamento ya no está en la lista.");

  api.patch("/api/medications/:id", async (c) => {
    const person = patientOf(c);
    const medication = find(person, c.req.param("id"));
    const { moments, time_of_day } = await bodyOf<Details>(c);
    if (time_of_day !== undefined && !/\d{1,2}:\d{2}/.test(time_of_day)) {
      refuse(422, "Escribe las horas así: 08:00, 20:00");
    }
    Object.assign(medication, { moments: moments ?? [], time_of_day: time_of_day ?? medication.time_of_day });
    schedule(person, medication);
    return c.json(medication);
  });
  api.delete("/api/medications/:id", (c) => {
    const person = patientOf(c);
    const medications = medicationsOf(person);
    medications.splice(medications.indexOf(find(person, c.req.param("id"))), 1);
    return c.json({ ok: true });
  });

  api.on(["POST", "DELETE"], "/api/medications/:id/log", (c) => {
    const medication = find(patientOf(c), c.req.param("id"));
    const time = c.req.query("dose") ?? null;
    const dose =
      medication.doses.find((candidate) => candidate.time === time) ?? refuse(404, "Esta toma no existe.");
    dose.taken = c.req.method === "POST";
    dose.taken_time = dose.taken ? clock(new Date()) : null;
    return c.json({ ok: true });
  });
}
