interface Named {
  string: string;
  number: number;
  boolean: boolean;
  /** A number or a text. */
  id: number | string;
  /** A text that names a day or a moment; an empty one is absent. */
  date: string;
  /** Taken as it is, nulls included. */
  any: unknown;
}

/** What a value from outside must look like: `"string"`, `oneOf("a", "b")`, `["number"]`, `{ name: "string" }`. */
export type Shape = keyof Named | ReadonlySet<unknown> | readonly [Shape] | Fields;

export interface Fields {
  readonly [name: string]: Shape;
}

/** Every field may be absent. */
export type Shaped<S> = S extends keyof Named
  ? Named[S]
  : S extends ReadonlySet<infer Choice>
    ? Choice
    : S extends readonly [infer Item]
      ? Shaped<Item>[]
      : { -readonly [Name in keyof S]?: Shaped<S[Name]> };

export const oneOf = <const Choice>(...choices: Choice[]): ReadonlySet<Choice> => new Set(choices);

/** A value from outside has not the shape asked for. The server answers it with a 422. */
export class Misshapen extends Error {
  constructor(field: string) {
    super(field ? `El campo «${field}» no es válido.` : "El contenido no es válido.");
  }
}

const fits: Record<keyof Named, (value: unknown) => boolean> = {
  string: (value) => typeof value === "string",
  number: Number.isFinite,
  boolean: (value) => typeof value === "boolean",
  id: (value) => typeof value === "string" || Number.isFinite(value),
  date: (value) =>
    typeof value === "string" && /^\d{4}-\d\d-\d\d/.test(value) && !Number.isNaN(Date.parse(value)),
  any: () => true,
};

/**
 * The value with only the fields that the shape names. A field sent as null is there as `undefined`: a default
 * takes its place, and `Object.assign` empties it in a record.
 */
export function shaped<const S extends Shape>(value: unknown, shape: S): Shaped<S> {
  return read(value, shape, "") as Shaped<S>;
}

function read(value: unknown, shape: Shape, field: string): unknown {
  if (typeof shape === "string") {
    if (fits[shape](value)) return value;
  } else if (shape instanceof Set) {
    if (shape.has(value)) return value;
  } else if (Array.isArray(shape)) {
    if (Array.isArray(value)) return value.map((item) => read(item, shape[0], field));
  } else if (typeof value === "object" && value !== null && !Array.isArray(value)) {
    const sent = Object.entries(shape as Fields).filter(([name]) => Object.hasOwn(value, name));
    return Object.fromEntries(
      sent.map(([name, inner]) => {
        const given = Reflect.get(value, name);
        const absent = given === null || (inner === "date" && given === "");
        return [name, absent ? undefined : read(given, inner, name)];
      }),
    );
  }
  throw new Misshapen(field);
}
