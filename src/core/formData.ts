type Part = string | File;

/** A multipart body with its parts in this order. A list repeats its name; what is `undefined` is left out. */
export function formOf(parts: Record<string, Part | readonly Part[] | undefined>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(parts)) {
    for (const part of [value ?? []].flat()) form.append(name, part);
  }
  return form;
}

/** A recording has no name of its own, and the backend tells its format by one. */
export const namedFile = (content: Blob, name: string) => new File([content], name, { type: content.type });
