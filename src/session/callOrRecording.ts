import { useEffect } from "react";

let underWay = 0;

/** Whether a call or a recording runs on this page, which nothing that can wait may break off. */
export const isInCallOrRecording = () => underWay > 0;

export function useCallOrRecording(runs: boolean): void {
  useEffect(() => {
    if (!runs) return;
    underWay += 1;
    return () => {
      underWay -= 1;
    };
  }, [runs]);
}
