/*
 * Holds sample literature alerts for the demonstration doctor; any other id gets an empty list.
 * Their age is given in days, not dates.
 */
import { DEMO_IDS } from "./people";

/**
 * demoAlertsOf hands out this very array, so changing an entry would change it for later callers
 * too.
 */
const alerts = [
  {
    name: "Novedades en lípidos",
    topic: "Ezetimiba en prevención secundaria",
    info_type: "Tratamientos,Estudios clínicos",
    frequency: "Semanal",
    source: "Buscador Telau",
    is_active: true,
    daysAgo: 1,
  },
  {
    name: "Antiagregación en el mayor",
    topic: "Aspirina en mayores de 70 años",
    info_type: "Guías y estudios",
    frequency: "Mensual",
    source: "all",
    is_active: true,
    daysAgo: 6,
  },
  {
    name: "Nutrición y memoria",
    topic: "Dieta mediterránea y deterioro cognitivo",
    info_type: "Estudios clínicos",
    frequency: "Diario",
    source: "Buscador Universal",
    is_active: false,
    daysAgo: 34,
  },
];

/** A doctor's standing searches of the literature. */
export const demoAlertsOf = (id: string) => (id === DEMO_IDS.doctor ? alerts : []);
