/** The calls on screen, in either direction. While there is one, no other rings. */
export const shownCalls = new Set<object>();
