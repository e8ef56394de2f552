export const REGIONS = ["low", "moderate", "high", "very_high"] as const;

/** Pressure in mmHg, cholesterol in mg/dL. */
interface Factors {
  age: number;
  gender: "male" | "female";
  systolic_bp: number;
  is_smoker: boolean;
  total_cholesterol: number;
  hdl_cholesterol: number;
  region: (typeof REGIONS)[number];
}

interface Model {
  age: number;
  /** Of smoking, pressure, total and HDL cholesterol; then of each of them with age. */
  weights: number[];
  withAge: number[];
  survival: number;
  mean: number;
  /** The two scales of each of the `REGIONS`. */
  scales: [number, number][];
}

const SCORE2: Record<Factors["gender"], Model> = {
  male: {
    age: 0.3742,
    weights: [0.6012, 0.2777, 0.1458, -0.2698],
    withAge: [-0.0755, -0.0255, -0.0281, 0.0426],
    survival: 0.9605,
    mean: 0,
    scales: [
      [-0.5699, 0.7476],
      [-0.1565, 0.8009],
      [0.3207, 0.936],
      [0.5836, 0.8294],
    ],
  },
  female: {
    age: 0.4648,
    weights: [0.7744, 0.3131, 0.1002, -0.2606],
    withAge: [-0.1088, -0.0277, -0.0226, 0.0613],
    survival: 0.9776,
    mean: 0,
    scales: [
      [-0.738, 0.7019],
      [-0.3143, 0.7701],
      [0.571, 0.9369],
      [0.9412, 0.8329],
    ],
  },
};

/** For people without diabetes. */
const SCORE2_OP: Record<Factors["gender"], Model> = {
  male: {
    age: 0.0634,
    weights: [0.3524, 0.0094, 0.085, -0.3564],
    withAge: [-0.0247, -0.0005, 0.0073, 0.0091],
    survival: 0.7576,
    mean: 0.0929,
    scales: [
      [-0.34, 1.19],
      [0.01, 1.25],
      [0.08, 1.15],
      [0.05, 0.7],
    ],
  },
  female: {
    age: 0.0789,
    weights: [0.4921, 0.0102, 0.0605, -0.304],
    withAge: [-0.0255, -0.0004, -0.0009, 0.0154],
    survival: 0.8082,
    mean: 0.229,
    scales: [
      [-0.52, 1.01],
      [-0.1, 1.1],
      [0.38, 1.09],
      [0.38, 0.69],
    ],
  },
};

const MG_PER_MMOL = 38.67;

export const isOlderPerson = (age: number) => age >= 70;

/** The risk of a cardiovascular event within ten years, in per cent. */
export function tenYearRisk(factors: Factors): number {
  const { gender, systolic_bp: pressure } = factors;
  const smokes = Number(factors.is_smoker);
  const total = factors.total_cholesterol / MG_PER_MMOL;
  const hdl = factors.hdl_cholesterol / MG_PER_MMOL;
  const [model, age, centred] = isOlderPerson(factors.age)
    ? [SCORE2_OP[gender], factors.age - 73, [smokes, pressure - 150, total - 6, hdl - 1.4]]
    : [SCORE2[gender], (factors.age - 60) / 5, [smokes, (pressure - 120) / 20, total - 6, (hdl - 1.3) / 0.5]];

  const predictor = centred.reduce(
    (sum, value, place) => sum + value * (model.weights[place]! + model.withAge[place]! * age),
    model.age * age - model.mean,
  );
  const hazard = -Math.log(model.survival) * Math.exp(predictor);
  const [shift, slope] = model.scales[REGIONS.indexOf(factors.region)]!;
  return 100 * (1 - Math.exp(-Math.exp(shift + slope * Math.log(hazard))));
}
