/** The years in a text such as "5 años"; null without any. */
export const yearsIn = (text: string) => Number(text.replace(/\D/g, "")) || null;
