/** What the demonstration doctor wrote down herself, outside the hours that patients can book. */
export const demoManualAppointments: [
  patient: string,
  days: number,
  time: string,
  type: "presencial" | "teleconsulta",
  status: "confirmada" | "completada" | "cancelada",
  reason: string,
][] = [
  ["Rosa Aguilar Peña", -6, "13:30", "presencial", "completada", "Dolor de rodilla"],
  ["Julián Soto Marín", -2, "15:00", "teleconsulta", "cancelada", "Renovar la receta"],
  ["Nuria Campos Gil", 0, "08:00", "presencial", "completada", "Control de la tensión"],
  ["Óscar Benítez Lara", 0, "13:30", "presencial", "confirmada", "Ecografía abdominal"],
  ["Teresa Molina Díaz", 0, "15:30", "presencial", "confirmada", "Tos desde hace dos semanas"],
  ["Hassan El Amrani", 3, "08:30", "teleconsulta", "confirmada", "Dudas sobre la insulina"],
  ["Elvira Santos Rey", 5, "14:00", "presencial", "confirmada", "Seguimiento tras el alta"],
];
