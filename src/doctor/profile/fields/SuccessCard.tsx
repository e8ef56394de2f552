import { Check } from "lucide-react";
import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";

interface SuccessCardProps {
  title: string;
  text: string;
  className?: string;
  children: ReactNode;
}

/** Takes the place of a form that was sent from far down the page. */
const arrive = (heading: HTMLElement | null) => {
  if (!heading) return;
  window.scrollTo(0, 0);
  heading.focus({ preventScroll: true });
};

export function SuccessCard({ title, text, className = "max-w-lg", children }: SuccessCardProps) {
  return (
    <Card className={classes("mx-auto flex w-full flex-col items-center gap-6 p-5 py-10 sm:p-10", className)}>
      <span className="flex size-20 items-center justify-center rounded-full bg-success-soft text-success">
        <Check size={40} strokeWidth={3} aria-hidden />
      </span>
      <div className="text-center">
        <h1
          ref={arrive}
          tabIndex={-1}
          className="text-2xl font-bold tracking-tight text-balance outline-none"
        >
          {title}
        </h1>
        <p className="mt-2 text-sm text-pretty text-muted">{text}</p>
      </div>
      {children}
    </Card>
  );
}
