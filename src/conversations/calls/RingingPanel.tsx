import { Video } from "lucide-react";
import type { ReactNode } from "react";

interface RingingPanelProps {
  title: string;
  status: string;
  /** What can be done about the call. */
  children: ReactNode;
}

/** A call that has not been answered yet, on either side. */
export function RingingPanel({ title, status, children }: RingingPanelProps) {
  return (
    <div className="m-auto flex w-full max-w-2xl animate-arrive flex-col items-center justify-center gap-10 bg-navy px-6 py-10 text-center text-white shadow-lg max-sm:min-h-full sm:min-h-130 sm:rounded-2xl sm:border sm:border-white/10 low:min-h-full low:gap-4 low:py-4">
      <span className="relative isolate flex size-28 items-center justify-center rounded-full bg-linear-135 from-brand to-teal low:hidden">
        <span className="absolute inset-2 -z-1 animate-ping rounded-full bg-teal/40" />
        <span className="absolute -inset-4 -z-1 animate-pulse rounded-full bg-white/10" />
        <Video size={44} aria-hidden />
      </span>
      <div>
        <h2 className="text-2xl font-bold text-balance">{title}</h2>
        <p className="mt-2 text-sm text-white/80">{status}</p>
      </div>
      <div className="flex gap-10 sm:gap-16">{children}</div>
    </div>
  );
}
