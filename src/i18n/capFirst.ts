/** The text with a capital first letter: the platform writes months and weekdays small. */
export function capFirst<Text extends string | null | undefined>(text: Text): string | Text {
  return text ? text.charAt(0).toLocaleUpperCase() + text.slice(1) : text;
}
