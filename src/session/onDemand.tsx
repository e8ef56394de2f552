import { type ComponentType, type ReactNode, useEffect, useState } from "react";

function ScreenLoading() {
  return (
    <div className="grid min-h-[60vh] place-items-center">
      <div
        role="status"
        aria-label="…"
        className="size-10 animate-spin rounded-full border-4 border-line border-t-brand motion-reduce:animate-pulse"
      />
    </div>
  );
}

/**
 * A component whose code is fetched when it is first drawn. Unlike `React.lazy` it forgets a failure:
 * the nearest error boundary shows it, and a retry there really loads again.
 */
export function onDemand<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  whileLoading: ReactNode = <ScreenLoading />,
): ComponentType<Props> {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, when its table is read
  return function OnDemand(props: Props) {
    const [outcome, setOutcome] = useState<{ error?: unknown }>({});
    const Screen = loaded;
    const isLoaded = Screen !== undefined;

    // It may have arrived for another place between this rendering and now: then it has to be drawn here too.
    useEffect(() => {
      if (isLoaded) return;
      let mounted = true;
      loading ??= load();
      loading.then(
        (component) => {
          loaded = component;
          if (mounted) setOutcome({});
        },
        (error) => {
          loading = undefined;
          if (mounted) setOutcome({ error: error ?? new Error("The screen could not be loaded") });
        },
      );
      return () => {
        mounted = false;
      };
    }, [isLoaded]);

    if (outcome.error) throw outcome.error;
    return Screen ? <Screen {...props} /> : whileLoading;
  };
}
