import type { ReactNode } from "react";
import { takeFocus } from "@/ui/display/takeFocus";

interface StepFormProps {
  badge?: ReactNode;
  title: ReactNode;
  text: string;
  /** Beside the form where there is room, else after it. */
  info: ReactNode;
  panel?: ReactNode;
  /** After the browser's own checks of the fields. */
  onSubmit: () => void;
  children: ReactNode;
}

/** The frame of each of the four steps. */
export function StepForm({ badge, title, text, info, panel, onSubmit, children }: StepFormProps) {
  return (
    <div className="mx-auto flex w-full max-w-3xl flex-col gap-10 xl:max-w-none xl:flex-row xl:items-start xl:justify-center xl:gap-8">
      <form
        onSubmit={(event) => {
          event.preventDefault();
          onSubmit();
        }}
        className="flex max-w-3xl min-w-0 flex-1 flex-col gap-4"
      >
        <div className="mb-1 flex flex-col items-start gap-1">
          {badge}
          <h1 ref={takeFocus} tabIndex={-1} className="text-2xl font-bold tracking-tight outline-none">
            {title}
          </h1>
          <p className="text-sm text-muted">{text}</p>
        </div>
        {children}
      </form>
      <aside className="flex flex-col gap-5 xl:order-first xl:w-68 xl:shrink-0">{info}</aside>
      {panel}
    </div>
  );
}
