import { useEffect } from "react";
import { isCatalogText } from "@/i18n/catalogs";

interface Claim {
  title: string;
  isPage: boolean;
}

const claims: Claim[] = [];
let unclaimed = "";

function showTitle() {
  document.title = (claims.findLast(({ isPage }) => isPage) ?? claims.at(-1))?.title ?? unclaimed;
}

function useClaim(name: string | undefined, isPage: boolean) {
  useEffect(() => {
    if (!name) return;
    if (claims.length === 0) unclaimed = document.title;
    const claim = { title: name.includes("TELAU") ? name : `${name} · TELAU`, isPage };
    claims.push(claim);
    showTitle();
    return () => {
      claims.splice(claims.indexOf(claim), 1);
      showTitle();
    };
  }, [name, isPage]);
}

/** Names a screen in the browser's tab. Tabs and the history are seen by others: never name a person. */
export function useScreenTitle(name: string | undefined) {
  useClaim(name, false);
}

/** A page over a screen names the tab only with a text of the catalogs: any other may tell of a patient. */
export function usePageTitle(title: unknown) {
  useClaim(typeof title === "string" && isCatalogText(title) ? title : undefined, true);
}
