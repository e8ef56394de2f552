/** Fields in two columns where there is room. A field across both is `col-span-full`. */
export const fieldGrid = "grid grid-cols-1 gap-x-4 gap-y-5 sm:grid-cols-2";
