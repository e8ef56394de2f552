import { useEffect, useState } from "react";
import { tokenOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { useLoad } from "@/session/useLoad";
import { type AccountingCurrency, isAccountingCurrency } from "./movements";

type Book = "movements" | "invoices";

const changes = new EventTarget();

/** A save may outlive its form and its panel: whichever list is open by then hears of it. */
export const announceChange = (book: Book, currency?: string) =>
  changes.dispatchEvent(new CustomEvent(book, { detail: currency }));

/** The currency in which the books are seen. A new movement brings its own to the front. */
export function useBooksCurrency() {
  const [currency, setCurrency] = useState<AccountingCurrency>("EUR");
  useEffect(() => {
    function follow(change: Event) {
      const { detail } = change as CustomEvent<unknown>;
      if (isAccountingCurrency(detail)) setCurrency(detail);
    }
    changes.addEventListener("movements", follow);
    return () => changes.removeEventListener("movements", follow);
  }, []);
  return [currency, setCurrency] as const;
}

/** Loads one of the books, and again after a change, with a new token and with a new `reloadKey`. */
export function useBooks<T>(
  access: BackendAccess,
  book: Book,
  loader: (access: BackendAccess) => Promise<T>,
  reloadKey = "",
) {
  const load = useLoad(access, loader);
  const { reload } = load;

  const occasion = `${tokenOf(access.authHeaders)} ${reloadKey}`;
  const [loadedOn, setLoadedOn] = useState(occasion);
  if (occasion !== loadedOn) {
    setLoadedOn(occasion);
    reload();
  }

  useEffect(() => {
    changes.addEventListener(book, reload);
    return () => changes.removeEventListener(book, reload);
  }, [book, reload]);

  return load;
}
