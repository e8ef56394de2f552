import type { LucideIcon } from "lucide-react";
import { type ReactNode, useId } from "react";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { IconTile } from "@/ui/IconTile";

interface FormCardProps {
  title: ReactNode;
  text?: ReactNode;
  icon?: LucideIcon;
  /** At the end of the title's row. */
  action?: ReactNode;
  className?: string;
  children: ReactNode;
}

/** One titled section of a long form. */
export function FormCard({ title, text, icon, action, className, children }: FormCardProps) {
  const titleId = useId();
  return (
    <Card aria-labelledby={titleId} className={classes("flex min-w-0 flex-col gap-5 p-4 sm:p-6", className)}>
      <div className="flex flex-wrap items-center gap-3">
        {icon && <IconTile icon={icon} className="self-start max-sm:hidden" />}
        <div className="min-w-0 flex-1 basis-44">
          <h2 id={titleId} className="text-lg leading-snug font-bold">
            {title}
          </h2>
          {text && <p className="mt-0.5 text-sm text-muted">{text}</p>}
        </div>
        {action}
      </div>
      {children}
    </Card>
  );
}

/** Fields in two columns where there is room. A field across both is `col-span-full`. */
export const fieldGrid = "grid grid-cols-1 gap-x-4 gap-y-5 sm:grid-cols-2";
