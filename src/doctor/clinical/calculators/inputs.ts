import { typedNumber } from "@/core/text";
import type { AutoFill, Gender, KidneyValues, RiskFactors } from "./api";

interface Filled {
  /** How often the record has changed a value here: a result is for the values before or after. */
  fills: number;
}

/** Figures stay as they were typed until they are sent. */
export interface CardioInputs extends Filled {
  age: string;
  gender: Gender;
  systolic_bp: string;
  is_smoker: boolean;
  total_cholesterol: string;
  hdl_cholesterol: string;
  current_ldl: string;
  has_prior_ascvd: boolean;
}

export interface KidneyInputs extends Filled {
  creatinine: string;
  age: string;
  gender: Gender;
}

interface Inputs {
  cardio: CardioInputs;
  kidney: KidneyInputs;
  /** Where the values that were filled in come from. */
  sources: string[];
}

export const FIRST_INPUTS: Inputs = {
  cardio: {
    age: "55",
    gender: "male",
    systolic_bp: "130",
    is_smoker: false,
    total_cholesterol: "200",
    hdl_cholesterol: "50",
    current_ldl: "130",
    has_prior_ascvd: false,
    fills: 0,
  },
  kidney: { creatinine: "0.9", age: "55", gender: "male", fills: 0 },
  sources: [],
};

/** Records say it in their own words: "Masculino", "M", "Hombre", "Varón"; "Femenino", "Mujer", "woman". */
export function genderOf(written: string): Gender {
  return /m|var[oó]n/i.test(written) && !/fem|mujer|wom[ae]n/i.test(written) ? "male" : "female";
}

const countFill = <Form extends Filled>(before: Form, after: Form): Form =>
  JSON.stringify(before) === JSON.stringify(after) ? before : { ...after, fills: before.fills + 1 };

/** Takes what the record knows. A 0 there means "not measured" and leaves the field; "does not smoke" counts. */
export function applyAutoFill({ cardio, kidney, sources }: Inputs, known: AutoFill = {}): Inputs {
  const gender = known.gender ? genderOf(known.gender) : undefined;
  return {
    cardio: countFill(cardio, {
      ...cardio,
      age: String(known.age || cardio.age),
      gender: gender ?? cardio.gender,
      systolic_bp: String(known.systolic_bp || cardio.systolic_bp),
      is_smoker: known.is_smoker ?? cardio.is_smoker,
      total_cholesterol: String(known.total_cholesterol || cardio.total_cholesterol),
      hdl_cholesterol: String(known.hdl_cholesterol || cardio.hdl_cholesterol),
      current_ldl: String(known.current_ldl || cardio.current_ldl),
    }),
    kidney: countFill(kidney, {
      ...kidney,
      creatinine: String(known.creatinine || kidney.creatinine),
      age: String(known.age || kidney.age),
      gender: gender ?? kidney.gender,
    }),
    sources: Array.isArray(known.data_sources) ? known.data_sources : sources,
  };
}

/** The record may write "1,2": what stands in the field is what is calculated with. */
export const numberOf = (text: string) => Number(typedNumber(text)) || 0;

export const riskFactorsOf = (cardio: CardioInputs): RiskFactors => ({
  age: numberOf(cardio.age),
  gender: cardio.gender,
  systolic_bp: numberOf(cardio.systolic_bp),
  is_smoker: cardio.is_smoker,
  total_cholesterol: numberOf(cardio.total_cholesterol),
  hdl_cholesterol: numberOf(cardio.hdl_cholesterol),
  region: "moderate",
});

export const kidneyValuesOf = ({ creatinine, age, gender }: KidneyInputs): KidneyValues => ({
  creatinine: numberOf(creatinine),
  age: numberOf(age),
  gender,
});
