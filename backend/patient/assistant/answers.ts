/** What this backend's assistant knows by heart; the first line whose words fit the question speaks. */
const answers: [RegExp, string][] = [
  [
    /dolor de cabeza|cefalea|migra/i,
    `Un dolor de cabeza de uno o dos días suele deberse a **tensión, falta de sueño o poca agua**.

Prueba esto hoy:
- Descansa en una habitación tranquila y con poca luz.
- Bebe agua a menudo.
- Si lo toleras bien, un analgésico habitual puede ayudarte. Recuerda que en tu historial consta alergia a la penicilina, que no afecta al paracetamol.

**Pide ayuda urgente** si el dolor apareció de golpe y es el peor de tu vida, si tienes fiebre con rigidez de nuca, o si te cuesta hablar o mover un brazo.

¿Has notado algo más, como náuseas o molestia con la luz?`,
  ],
  [
    /tsh|tiroid/i,
    `La **TSH** es la hormona que le pide trabajo a la tiroides. El intervalo habitual va de 0,4 a 4,0 mUI/L, así que 5,2 está **ligeramente alta**.

| Valor | Lectura habitual |
|---|---|
| 0,4 a 4,0 | Normal |
| 4,0 a 10 | Elevación leve |
| Más de 10 | Suele necesitar tratamiento |

Si ya tomas levotiroxina, puede bastar con ajustar la dosis. Coméntalo con tu médico y no la cambies por tu cuenta.`,
  ],
  [
    /tensi[oó]n|presi[oó]n/i,
    `Una tensión de **150/90** está por encima de lo recomendado, pero una sola medida no dice mucho.

1. Siéntate cinco minutos y vuelve a medirla.
2. Apúntala por la mañana y por la noche durante una semana.
3. Lleva esas medidas a tu médico.

**Llama a emergencias** si pasa de 180/120 o si notas dolor en el pecho, falta de aire o visión borrosa.`,
  ],
];

const otherwise = `Gracias por contármelo. Para orientarte mejor, dime:

- **Desde cuándo** te ocurre.
- Si va **a más, a menos o sigue igual**.
- Si tienes **fiebre, dolor fuerte o dificultad para respirar**.

Esta información es orientativa y no sustituye a tu médico.`;

export const answerTo = (question: string) =>
  answers.find(([words]) => words.test(question))?.[1] ?? otherwise;
