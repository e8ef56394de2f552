/** The stored words for relatives, in the languages that the demonstration speaks besides Spanish. */
export const relationships: Record<string, Record<string, string>> = {
  Padre: { en: "Father", fr: "Père", ar: "الأب" },
  Madre: { en: "Mother", fr: "Mère", ar: "الأم" },
  Abuelo: { en: "Grandfather", fr: "Grand-père", ar: "الجد" },
  Abuela: { en: "Grandmother", fr: "Grand-mère", ar: "الجدة" },
  Hijo: { en: "Son", fr: "Fils", ar: "الابن" },
  Hija: { en: "Daughter", fr: "Fille", ar: "الابنة" },
  Pareja: { en: "Partner", fr: "Conjoint", ar: "الشريك" },
  Hermano: { en: "Brother", fr: "Frère", ar: "الأخ" },
  Hermana: { en: "Sister", fr: "Sœur", ar: "الأخت" },
  Familiar: { en: "Relative", fr: "Proche", ar: "قريب" },
};
