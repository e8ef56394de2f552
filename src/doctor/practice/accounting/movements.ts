import {
  ArrowDownLeft,
  ArrowUpRight,
  CircleCheck,
  CircleX,
  Clock,
  type LucideIcon,
  Percent,
  Undo2,
} from "lucide-react";
import type { RecordId } from "@/core/ids";
import { roundCents } from "@/core/money";
import type { TextKey, Translate } from "@/i18n/lookup";
import type { Hue } from "@/ui/display/hue";

/** An entry of the practice's books. */
export interface AccountingMovement {
  id: RecordId;
  type: string;
  source?: string;
  amount?: number;
  currency?: string;
  description?: string;
  /** A server time. */
  occurred_at: string;
  status: string;
  category?: string;
  external_reference?: string;
  supplier_name?: string;
  payment_method?: string;
  notes?: string;
  attachments?: MovementAttachment[];
}

/** An entry as it is sent: a null says that a field is empty. */
export type MovementDraft = {
  [Field in keyof Omit<AccountingMovement, "id">]: AccountingMovement[Field] | null;
};

export interface MovementAttachment {
  id: RecordId;
  file_name: string;
}

/** A value that the backend stores, with the key of its name. */
interface Choice<Id extends string> {
  id: Id;
  label: TextKey;
}

/** Kinds that the reader tells apart at a glance. */
export interface MarkedChoice<Id extends string> extends Choice<Id> {
  icon: LucideIcon;
  hue: Hue;
}

/** The name of a stored value; one that no table knows is shown as it is. */
export function choiceLabel(t: Translate, choices: readonly Choice<string>[], id: string): string {
  const known = choices.find((choice) => choice.id === id);
  return known ? t(known.label) : id;
}

export const optionsOf = (t: Translate, choices: readonly Choice<string>[]) =>
  choices.map(({ id, label }) => ({ value: id, label: t(label) }));

export const AccountingCurrencies = ["EUR", "USD"] as const;

export type AccountingCurrency = (typeof AccountingCurrencies)[number];

export const isAccountingCurrency = (code: unknown): code is AccountingCurrency =>
  AccountingCurrencies.some((known) => known === code);

type MovementType = "income" | "expense" | "commission" | "refund";

export const MovementTypes: readonly MarkedChoice<MovementType>[] = [
  { id: "income", label: "acc_type_income", icon: ArrowDownLeft, hue: "green" },
  { id: "expense", label: "acc_type_expense", icon: ArrowUpRight, hue: "red" },
  { id: "commission", label: "acc_type_commission", icon: Percent, hue: "amber" },
  { id: "refund", label: "acc_type_refund", icon: Undo2, hue: "sky" },
];

type MovementSource = "cash" | "card" | "bank_transfer" | "external" | "other";

export const MovementSources: readonly Choice<MovementSource>[] = [
  { id: "cash", label: "acc_source_cash" },
  { id: "card", label: "acc_source_card" },
  { id: "bank_transfer", label: "acc_source_bank_transfer" },
  { id: "external", label: "acc_source_external" },
  { id: "other", label: "acc_source_other" },
];

interface ExpenseCategory extends Choice<string> {
  hue: Hue;
}

export const ExpenseCategories: readonly ExpenseCategory[] = [
  { id: "supplies", label: "acc_cat_supplies", hue: "teal" },
  { id: "equipment", label: "acc_cat_equipment", hue: "blue" },
  { id: "rent", label: "acc_cat_rent", hue: "orange" },
  { id: "staff", label: "acc_cat_staff", hue: "purple" },
  { id: "software", label: "acc_cat_software", hue: "indigo" },
  { id: "marketing", label: "acc_cat_marketing", hue: "pink" },
  { id: "insurance", label: "acc_cat_insurance", hue: "slate" },
  { id: "training", label: "acc_cat_training", hue: "cyan" },
  { id: "taxes", label: "acc_cat_taxes", hue: "rose" },
  { id: "services", label: "acc_cat_services", hue: "emerald" },
  { id: "other", label: "acc_cat_other", hue: "slate" },
];

export const IncomeCategories: readonly Choice<string>[] = [
  { id: "in_person", label: "acc_cat_in_person" },
  { id: "video", label: "acc_cat_video" },
  { id: "other_income", label: "acc_cat_other_income" },
];

export const PaymentMethods: readonly Choice<string>[] = [
  { id: "card", label: "acc_pm_card" },
  { id: "bank_transfer", label: "acc_pm_bank_transfer" },
  { id: "cash", label: "acc_pm_cash" },
  { id: "stripe", label: "acc_pm_stripe" },
  { id: "paypal", label: "acc_pm_paypal" },
  { id: "other", label: "acc_pm_other" },
];

type MovementStatus = "completed" | "pending" | "cancelled";

export const MovementStatuses: readonly MarkedChoice<MovementStatus>[] = [
  { id: "completed", label: "acc_status_completed", icon: CircleCheck, hue: "green" },
  { id: "pending", label: "acc_status_pending", icon: Clock, hue: "amber" },
  { id: "cancelled", label: "acc_status_cancelled", icon: CircleX, hue: "red" },
];

/** Rows on a page of the movements table. */
export const MovementsPageSize = 10;

/** A larger receipt or attachment is refused before it is sent. */
export const MaxAccountingFileBytes = 10 * 1024 * 1024;

/** Colours of the shares in the two charts, the largest share first. */
export const ExpensePalette = [
  "#3b82f6",
  "#a855f7",
  "#14b8a6",
  "#f97316",
  "#0ea5e9",
  "#eab308",
  "#ec4899",
  "#64748b",
] as const;
export const IncomePalette = ["#2563eb", "#9333ea", "#10b981", "#f59e0b", "#64748b", "#06b6d4"] as const;

type Typed = Pick<AccountingMovement, "type">;

/** An unknown type is neither money in nor money out. */
export const isIncomeLike = ({ type }: Typed) => type === "income" || type === "refund";
export const isExpenseLike = ({ type }: Typed) => type === "expense" || type === "commission";

/** An unknown status shows as pending. What was paid out reads "paid", not "collected". */
export function movementStatus(
  movement: Pick<AccountingMovement, "type" | "status">,
): MarkedChoice<MovementStatus> {
  const status = MovementStatuses.find(({ id }) => id === movement.status) ?? MovementStatuses[1]!;
  return status.id === "completed" && !isIncomeLike(movement)
    ? { ...status, label: "acc_status_paid" }
    : status;
}

export function categoryLabel(t: Translate, movement: Pick<AccountingMovement, "type" | "category">): string {
  const { category } = movement;
  if (!category) return t(isIncomeLike(movement) ? "acc_cat_other_income" : "acc_cat_other");
  return choiceLabel(t, [...ExpenseCategories, ...IncomeCategories], category);
}

/** A cancelled movement is still listed, but counts in no sum. */
export const isActive = ({ status }: AccountingMovement) => status !== "cancelled";

export const sumOf = (movements: readonly AccountingMovement[]) =>
  movements.reduce((sum, { amount }) => roundCents(sum + roundCents(amount)), 0);

/** The sum of each category by its name, the largest first. */
export function categoryTotals(movements: readonly AccountingMovement[], t: Translate) {
  const totals = new Map<string, number>();
  for (const movement of movements) {
    const label = categoryLabel(t, movement);
    totals.set(label, roundCents((totals.get(label) ?? 0) + roundCents(movement.amount)));
  }
  return [...totals].sort(([, first], [, second]) => second - first);
}

export interface CategoryShare {
  label: string;
  amount: number;
  /** In per cent, rounded: the shares need not add up to 100. */
  pct: number;
  color: string;
}

/** How the amounts of the chosen movements divide into categories, the largest first. */
export function categorySplit(
  movements: readonly AccountingMovement[],
  isChosen: (movement: AccountingMovement) => boolean,
  palette: readonly string[],
  t: Translate,
): CategoryShare[] {
  const chosen = movements.filter(isChosen);
  const sum = sumOf(chosen);
  if (sum === 0) return [];
  return categoryTotals(chosen, t).map(([label, amount], rank) => ({
    label,
    amount,
    pct: Math.round((amount / sum) * 100),
    color: palette[rank % palette.length]!,
  }));
}

/** Whether one of these texts holds what was typed into a search. */
export function mentions(search: string, ...texts: (string | undefined)[]): boolean {
  const query = search.trim().toLowerCase();
  return !query || texts.some((text) => text?.toLowerCase().includes(query));
}
