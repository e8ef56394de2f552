import { DEMO_IDS } from "./people";

const templates = [
  {
    name: "Revisión de hipotiroidismo",
    shortcut: "tsh",
    body: `MOTIVO DE CONSULTA: Revisión de hipotiroidismo.

ANAMNESIS: Toma [tratamiento actual]. {Sin síntomas|Refiere cansancio|Refiere palpitaciones}. ((Preguntar si la toma en ayunas))

EXPLORACIÓN FÍSICA: Peso [peso] kg, FC [FC] lpm. TSH de [TSH] mUI/L.

PLAN: {Se mantiene la dosis|Se ajusta la dosis a [dosis] mcg}. Control en [plazo de control].`,
  },
];

/** The note templates that a doctor has written. */
export const demoTemplatesOf = (id: string) => (id === DEMO_IDS.doctor ? templates : []);
