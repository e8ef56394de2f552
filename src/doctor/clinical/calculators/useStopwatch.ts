import { useEffect, useState } from "react";

export type Stopwatch = ReturnType<typeof useStopwatch>;

const secondsSince = (moment: number) => Math.round((Date.now() - moment) / 100) / 10;

/** Goes by the clock, not by counting ticks: a busy or hidden page drops those. */
export function useStopwatch() {
  const [zeroAt, setZeroAt] = useState<number>();
  const [seconds, setSeconds] = useState(0);
  const [kept, setKept] = useState<number>();

  useEffect(() => {
    if (zeroAt === undefined) return;
    const timer = setInterval(() => setSeconds(secondsSince(zeroAt)), 100);
    return () => clearInterval(timer);
  }, [zeroAt]);

  function stopAt(time: number) {
    setZeroAt(undefined);
    setSeconds(time);
    setKept(time || undefined);
  }

  return {
    running: zeroAt !== undefined,
    seconds,
    /** The time of the last stop. */
    kept,
    start: () => setZeroAt(Date.now() - seconds * 1000),
    stop: () => {
      if (zeroAt !== undefined) stopAt(secondsSince(zeroAt));
    },
    reset: () => stopAt(0),
  };
}
