const reviews: [patient: string, rating: number, comment: string | null, reply: string | null][] = [
  [
    "Pilar G.",
    5,
    "Me explicó todo con paciencia y salí tranquila.",
    "Gracias, Pilar. Nos vemos en la revisión.",
  ],
  ["Tomás R.", 4, "Muy buen trato. Esperé diez minutos.", null],
  ["Inés V.", 5, null, null],
  ["Karim B.", 5, "La consulta por vídeo me ahorró el viaje.", null],
];

/** By the doctor's place in the list. The first has an account, and some reviews left to answer. */
export const demoReviewsOf = (doctor: number) =>
  doctor === 0 ? reviews : reviews.slice(0, 1 + (doctor % 4));
