export interface DemoMovement {
  daysAgo: number;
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

type Row = [
  daysAgo: number,
  type: DemoMovement["type"],
  amount: number,
  description: string,
  category: string,
  more?: Partial<DemoMovement>,
];

const transfer = { source: "bank_transfer", payment_method: "bank_transfer" } as const;

const latest: Row[] = [
  [0, "income", 70, "Consulta de Nuria Campos", "in_person"],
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
  [1, "income", 50, "Videoconsulta de Antonio Ruiz", "video", { status: "pending" }],
  [2, "income", 50, "Videoconsulta de Julián Soto", "video", { status: "cancelled" }],
  [3, "income", 65, "Segunda opinión desde Miami", "video", { currency: "USD", source: "external" }],
  [4, "commission", 12.45, "Comisión del datáfono", "services"],
  [6, "refund", 24.9, "Devolución de un tensiómetro", "other_income"],
  [8, "expense", 19, "Revista de medicina de familia", "training", { currency: "USD" }],
  [9, "income", 180, "Informe para la aseguradora", "other_income", { ...transfer, status: "pending" }],
];

const everyMonth = [0, 1, 2, 3, 4, 5].flatMap((month): Row[] => [
  [month * 30 + 5, "income", 2380 - month * 140 + (month % 2) * 350, "Consultas del mes", "in_person"],
  [month * 30 + 7, "income", 950 - month * 100, "Videoconsultas del mes", "video", { source: "external" }],
  [
    month * 30 + 10,
    "expense",
    780,
    "Alquiler de la consulta",
    "rent",
    { ...transfer, supplier_name: "Fincas Olmeda" },
  ],
  [month * 30 + 12, "expense", 320 + (month % 3) * 85.5, "Auxiliar de enfermería", "staff", transfer],
]);

export const demoMovements: DemoMovement[] = [...latest, ...everyMonth].map(
  ([daysAgo, type, amount, description, category, more]) => ({
    daysAgo,
    type,
    amount,
    description,
    category,
    ...more,
  }),
);

export const demoInvoices: [
  daysAgo: number,
  recipient: string,
  item: string,
  price: string,
  paid: boolean,
][] = [
  [12, "Lucía Fernández Ortega", "Revisión anual", "70", true],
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
