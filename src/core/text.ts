/** "Cardiología" as "Cardiologia". Every other sign stays, such as the one of "10^3". */
export const withoutAccents = (text: string) => text.normalize("NFD").replace(/[\u0300-\u036f]/g, "");

/** For searching: the same for texts that differ only in capitals, accents and the marks of any script. */
export const foldText = (text: string) =>
  text
    .normalize("NFD")
    .replace(/\p{Diacritic}/gu, "")
    .toLowerCase();

/** The number pad of an Arabic keyboard types "١٢٣" for "123". */
export const latinDigits = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16)).replace(/٫/g, ".");
