import { type ReactNode, useContext, useLayoutEffect, useMemo, useRef, useSyncExternalStore } from "react";
import { UNSAFE_NavigationContext as NavigationContext, type Navigator, useLocation } from "react-router";
import { askToLeave, isGuarded, openQuestion, watchQuestion } from "./leaveGuards";

/**
 * Stands between the router and the application, and asks where a screen has something to lose. The router's own
 * blocker needs another kind of router, and knows nothing of the pages that lie over a screen with history entries
 * of their own.
 */
export function LeaveGuard({ children }: { children: ReactNode }) {
  const router = useContext(NavigationContext);
  const guarded = useMemo(() => {
    const { navigator } = router;
    const push: typeof navigator.push = (...target) => askToLeave(() => navigator.push(...target));
    const replace: typeof navigator.replace = (...target) => askToLeave(() => navigator.replace(...target));
    return { ...router, navigator: { ...navigator, push, replace } };
  }, [router]);
  useGuardedHistory(router.navigator);
  const asked = useSyncExternalStore(watchQuestion, openQuestion);

  return (
    <NavigationContext value={guarded}>
      {children}
      {asked && <asked.question.Dialog asked={asked} />}
    </NavigationContext>
  );
}

/** The router's own record in the current history entry. Those of pages over the screen have the screen's. */
const routerEntry = () => (window.history.state ?? {}) as { idx?: number; usr?: unknown };

/**
 * The browser has already gone when it tells of "back" or "forward". It is led to where it was before the
 * router hears of it, and goes again when the question is answered.
 */
function useGuardedHistory(navigator: Navigator) {
  const location = useLocation();
  const here = useRef<number>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number changes with the location
  useLayoutEffect(() => {
    here.current = routerEntry().idx;
  }, [location]);

  useLayoutEffect(() => {
    /** By how many entries the browser has strayed, and the last step of its way back. */
    let strayed = 0;
    let step = -1;
    let goOn = () => {};
    let answered = false;

    const navigated = (event: PopStateEvent) => {
      const { idx: number, usr } = routerEntry();
      if (answered || (strayed === 0 && !isGuarded())) {
        answered = false;
        return;
      }
      if (number !== here.current) {
        event.stopImmediatePropagation();
        if (strayed === 0) {
          const { pathname, search, hash } = window.location;
          goOn = () => navigator.push({ pathname, search, hash }, usr);
        }
        // An entry without a number keeps the direction.
        if (number !== undefined) step = number < here.current! ? 1 : -1;
        strayed -= step;
        window.history.go(step);
      } else if (strayed !== 0) {
        const way = strayed;
        strayed = 0;
        step = -1;
        // Pages that lay open over the screen close with this event, or ask for themselves. So does a question
        // that was open already: whoever goes back twice at once isn't asked a second time.
        const closing = openQuestion();
        window.setTimeout(() => {
          if (closing || openQuestion()) return;
          askToLeave(() => {
            // What lay ahead has gone from the history with the question's own entry.
            if (way > 0) return goOn();
            answered = true;
            window.history.go(way);
          });
        });
      }
    };
    window.addEventListener("popstate", navigated, true);
    return () => window.removeEventListener("popstate", navigated, true);
  }, [navigator]);
}
