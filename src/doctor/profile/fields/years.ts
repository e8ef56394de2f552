/** The first number in a text such as "5 años" or "10-15"; null without any. */
export const yearsIn = (text: string) => Number(/\d+/.exec(text)?.[0]) || null;
