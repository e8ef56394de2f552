/** The first word of a full name; empty without one. */
export const firstNameOf = (name: string | null | undefined) => name?.trim().split(/\s+/)[0] ?? "";
