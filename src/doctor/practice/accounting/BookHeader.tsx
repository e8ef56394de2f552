import type { ReactNode } from "react";
import { CurrencyToggle } from "./CurrencyToggle";
import type { AccountingCurrency } from "./movements";

interface BookHeaderProps {
  title: string;
  /** Below the title. */
  about?: ReactNode;
  currency: AccountingCurrency;
  onCurrencyChange: (currency: AccountingCurrency) => void;
  /** Further choices, beside the currency. */
  children?: ReactNode;
}

/** The title of a tab, and in which currency it is seen. */
export function BookHeader({ title, about, currency, onCurrencyChange, children }: BookHeaderProps) {
  return (
    <header className="flex flex-wrap items-center gap-x-6 gap-y-3">
      <div className="min-w-0 flex-1 basis-64">
        <h1 className="text-2xl font-bold tracking-tight max-sm:large-text:text-lg">{title}</h1>
        {about}
      </div>
      <div className="flex flex-wrap items-center gap-2 max-sm:w-full max-sm:*:flex-auto">
        <CurrencyToggle currency={currency} onChange={onCurrencyChange} />
        {children}
      </div>
    </header>
  );
}
