/*
 * Builds the demonstration doctor's account book for whatever day the clock shows. Recent rows are
 * placed so many days ago, and the monthly rows are repeated for the current month and the five
 * before it. demoMovements gives both their moments and drops what still lies ahead, so the book
 * holds no future entries. The invoices and the scanned receipt are fixed samples beside it.
 */
import type { Clock } from "../clock";
import { workdayAt } from "./when";

interface DemoMovement {
  occurred_at: string;
  type: "income" | "expense" | "commission" | "refund";
  amount: number;
  description: string;
  category?: string;
  source?: "cash" | "card" | "bank_transfer" | "external";
  status?: "pending" | "cancelled";
  currency?: "USD";
  supplier_name?: string;
  payment_method?: string;
  external_reference?: string;
  notes?: string;
  /** The name of its receipt's file. */
  receipt?: string;
}

/**
 * The day means two things: days ago in latest, but the day of the month in monthly.
 */
type Row = [
  day: number,
  type: DemoMovement["type"],
  amount: number,
  description: string,
  category: string,
  more?: Partial<DemoMovement>,
];

/**
 * Without "as const" the source would widen to a plain string and no longer fit the type of the
 * rows that spread it.
 */
const transfer = { source: "bank_transfer", payment_method: "bank_transfer" } as const;

/** So many days ago. */
const latest: Row[] = [
  [0, "income", 60, "Consulta de Nuria Campos", "in_person"],
  [
    0,
    "expense",
    86.35,
    "Guantes, gasas y depresores",
    "supplies",
    {
      supplier_name: "Suministros Alcores, S.L.",
      payment_method: "card",
      external_reference: "A-2291",
      notes: "Pedido del trimestre.\nFalta una caja de la talla M.",
      receipt: "factura-alcores.pdf",
    },
  ],
  [2, "income", 40, "Videoconsulta de Lucía Fernández", "video", { status: "pending" }],
  [2, "income", 40, "Videoconsulta de Julián Soto", "video", { status: "cancelled" }],
  [3, "income", 65, "Segunda opinión desde Miami", "video", { currency: "USD", source: "external" }],
  [4, "commission", 12.45, "Comisión del datáfono", "services"],
  [6, "refund", 24.9, "Devolución de un tensiómetro", "other_income"],
  [8, "expense", 19, "Revista de medicina de familia", "training", { currency: "USD" }],
  [9, "income", 180, "Informe para la aseguradora", "other_income", { ...transfer, status: "pending" }],
];

/** By the day of the month. Some fall due on the first, so that no month opens on empty books. */
const monthly = (monthsAgo: number): Row[] => [
  [1, "income", 950 - monthsAgo * 100, "Liquidación de las videoconsultas", "video", { source: "external" }],
  [1, "expense", 780, "Alquiler de la consulta", "rent", { ...transfer, supplier_name: "Fincas Olmeda" }],
  [3, "income", 2380 - monthsAgo * 140 + (monthsAgo % 2) * 350, "Liquidación de las consultas", "in_person"],
  [5, "expense", 320 + (monthsAgo % 3) * 85.5, "Auxiliar de enfermería", "staff", transfer],
];

/**
 * The extra fields are spread last, so a row can override the ones before them.
 */
const movement = ([, type, amount, description, category, more]: Row, occurred_at: string): DemoMovement => ({
  occurred_at,
  type,
  amount,
  description,
  category,
  ...more,
});

export function demoMovements(clock: Clock): DemoMovement[] {
  const [year = 0, month = 0] = clock.today().split("-").map(Number);
  // Date.UTC carries months below zero into the year before: in January 2027, five months ago is
  // month -5, which gives August 2026. Staying in UTC throughout keeps the server's own zone from
  // shifting the day.
  const dayIn = (monthsAgo: number, day: number) =>
    new Date(Date.UTC(year, month - 1 - monthsAgo, day)).toISOString().slice(0, 10);
  // The days of latest are negated to count backwards. The filter matters early in a month: on the
  // 2nd, the current month's rows for the 3rd and 5th are still to come and fall out, while those
  // of the 1st stay.
  return [
    ...latest.map((row) => movement(row, workdayAt(clock, -row[0], "08:00", true))),
    ...[0, 1, 2, 3, 4, 5].flatMap((monthsAgo) =>
      monthly(monthsAgo).map((row) => movement(row, clock.at(dayIn(monthsAgo, row[0]), "00:00"))),
    ),
  ].filter(({ occurred_at }) => occurred_at <= clock.stamp());
}

export const demoInvoices: [
  daysAgo: number,
  recipient: string,
  item: string,
  price: string,
  paid: boolean,
][] = [
  [12, "Lucía Fernández Ortega", "Revisión anual", "60", true],
  [9, "Mutua del Guadiela", "Informe médico", "180", false],
];

export const DEMO_TAX_ID = "00000000T";

/** What the reader of receipts finds, whatever it is given. */
export const demoScan = {
  type: "expense",
  amount: 48.76,
  currency: "EUR",
  description: "Tiras reactivas y lancetas",
  category: "supplies",
  supplier_name: "Suministros Alcores, S.L.",
  payment_method: "card",
  reference: "A-2317",
};
