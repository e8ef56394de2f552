export const demoReviews: [patient: string, rating: number, comment: string | null, reply: string | null][] =
  [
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
