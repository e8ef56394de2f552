import type { TextKey } from "@/i18n/lookup";

/** The ten items of the Barthel index at their full points. */
export const BarthelItems = {
  eating: 10,
  bathing: 5,
  dressing: 10,
  grooming: 5,
  bowels: 10,
  bladder: 10,
  toilet: 10,
  transfers: 15,
  mobility: 15,
  stairs: 10,
};

type BarthelPoints = typeof BarthelItems;

interface BarthelQuestion {
  item: keyof BarthelPoints;
  label: TextKey;
  answers: [points: number, text: TextKey][];
}

/** The four items that are asked; the other six always count in full. */
export const BarthelQuestions: readonly BarthelQuestion[] = [
  {
    item: "mobility",
    label: "clinicalcalculator_deambulacion_marcha",
    answers: [
      [15, "calc_barthel_walk_independent"],
      [10, "clinicalcalculator_necesita_ayuda_o_baston"],
      [5, "clinicalcalculator_en_silla_de_ruedas_independiente"],
      [0, "clinicalcalculator_inmovil_encamado"],
    ],
  },
  {
    item: "stairs",
    label: "clinicalcalculator_subir_y_bajar_escaleras",
    answers: [
      [10, "clinicalcalculator_independiente_sin_supervision"],
      [5, "clinicalcalculator_necesita_ayuda_fisica_o_barandilla"],
      [0, "clinicalcalculator_incapaz_de_subir_escaleras"],
    ],
  },
  {
    item: "transfers",
    label: "clinicalcalculator_traslado_sillon_cama",
    answers: [
      [15, "clinicalcalculator_independiente"],
      [10, "clinicalcalculator_minima_ayuda_fisica_o_supervision"],
      [5, "clinicalcalculator_gran_ayuda_1_2_personas"],
      [0, "clinicalcalculator_incapaz_dependiente"],
    ],
  },
  {
    item: "dressing",
    label: "clinicalcalculator_vestido_y_aseo_personal",
    answers: [
      [10, "clinicalcalculator_independiente_se_viste_y_calza_solo"],
      [5, "clinicalcalculator_necesita_ayuda_para_botones_o_cordones"],
      [0, "clinicalcalculator_completamente_dependiente"],
    ],
  },
];

export const barthelScore = (points: BarthelPoints) =>
  Object.values(points).reduce((sum, item) => sum + item);
