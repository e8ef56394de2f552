import { reportWithin } from "../../demo/reports";

/** What this backend's assistant knows by heart; the first line whose words fit the question speaks. */
const answers: [RegExp, string][] = [
  [
    /dolor de cabeza|cefalea|migra/i,
    `*[Buscando en repositorios médicos oficiales...]*

El dolor de cabeza es muy frecuente. A menudo se relaciona con **la tensión muscular, dormir poco, beber poca agua o pasar muchas horas ante una pantalla**.

### Qué conviene observar

- A qué hora empieza y cuánto dura.
- Si mejora al descansar en un lugar tranquilo y con poca luz.
- Si aparece con algo que se repite: una comida, el trabajo, la regla.

### Cuándo pedir ayuda urgente

- Aparece de golpe y es **el peor de tu vida**.
- Tienes fiebre y la nuca rígida.
- Te cuesta hablar, ver o mover un brazo.

Más información: [Dolor de cabeza, MedlinePlus](https://medlineplus.gov/spanish/headache.html)

¿Has notado algo más, como náuseas o molestia con la luz?`,
  ],
  [
    /tsh|tiroid/i,
    `La **TSH** es la hormona con la que el cerebro le pide trabajo a la tiroides. Cuando la tiroides va despacio, la TSH suele subir.

| TSH (mUI/L) | Cómo se lee normalmente |
|---|---|
| de 0,4 a 4,0 | Dentro del rango habitual |
| de 4,0 a 10 | Algo por encima: suele repetirse la prueba |
| más de 10 | Claramente por encima |

Un 5,2 queda **algo por encima**. El rango exacto depende del laboratorio, de la edad y de si hay embarazo, así que mira el que aparece en tu informe.

Si tomas medicación para la tiroides, no la cambies por tu cuenta. Más información: [Enfermedades de la tiroides, MedlinePlus](https://medlineplus.gov/spanish/thyroiddiseases.html)`,
  ],
  [
    /tensi[oó]n|presi[oó]n/i,
    `Una tensión de **150/90** está por encima de lo habitual, pero una sola medida dice poco.

1. Siéntate cinco minutos, sin hablar y con la espalda apoyada, y vuelve a medirla.
2. Apúntala por la mañana y por la noche durante una semana.
3. Lleva esas medidas a tu médico.

**Llama a emergencias** si pasa de 180/120 y además notas dolor en el pecho, falta de aire o visión borrosa.

Más información: [Presión arterial alta, MedlinePlus](https://medlineplus.gov/spanish/highbloodpressure.html)`,
  ],
  [
    /sobre una enfermedad/i,
    "Claro. ¿**Qué enfermedad** te interesa? Escríbeme su nombre, o adjunta el informe donde aparece, y te cuento qué es, cómo se trata y qué avances hay.",
  ],
  [
    /sobre un s[ií]ntoma/i,
    `Claro, cuéntame:

- **Qué notas** y en qué parte del cuerpo.
- **Desde cuándo**, y si va a más o a menos.
- Si has tenido **fiebre** u otra molestia a la vez.`,
  ],
];

const otherwise = `Gracias por contármelo. Para darte información que te sirva, dime:

- **Desde cuándo** te ocurre.
- Si va **a más, a menos o sigue igual**.
- Si tienes **fiebre, dolor fuerte o dificultad para respirar**.

Si es algo grave o repentino, no esperes a mi respuesta y llama a emergencias.`;

/** Explains a report as the document library does, with the values that its laboratory marks. */
function explain({ analysis_result: report }: NonNullable<ReturnType<typeof reportWithin>>): string {
  const marked = report.biomarcadores?.filter(({ estado }) => estado !== "normal" && estado !== "sin_rango");
  const table = marked?.map((value) =>
    `| ${value.parametro} | ${value.valor} ${value.unidad} | ${value.rango_referencia} |`.replace(".", ","),
  );
  return [
    `He leído tu documento. ${report.resumen}`,
    table && ["| Prueba | Tu valor | Rango del informe |", "|---|---|---|", ...table].join("\n"),
    "### Preguntas para tu médico",
    report.preguntas_medico?.map((question, place) => `${place + 1}. ${question}`).join("\n"),
    report.pregunta_seguimiento,
  ]
    .filter(Boolean)
    .join("\n\n");
}

export function answerTo(question: string): string {
  const report = reportWithin(question);
  if (report) return explain(report);
  return answers.find(([words]) => words.test(question))?.[1] ?? otherwise;
}
