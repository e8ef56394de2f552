/** The list that opens under a specialty field, above the map and its legend. */
export const dropdownLook =
  "absolute inset-x-0 top-full z-30 mt-2 animate-fade-in overflow-hidden rounded-lg border border-line bg-surface shadow-lg";
