/** Of a person or a record. The backend writes the same one now as a number, now as a text. */
export type RecordId = string | number;

export const sameId = (one: RecordId | undefined, other: RecordId | undefined) =>
  one !== undefined && other !== undefined && String(one) === String(other);
