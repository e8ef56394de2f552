import { useEffect, useState } from "react";
import { tokenOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { useLoad } from "@/session/useLoad";

type Book = "movements" | "invoices";

const changes = new EventTarget();

/** A save may outlive its form and its panel: whichever list is open by then hears of it. */
export const announceChange = (book: Book) => changes.dispatchEvent(new Event(book));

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
