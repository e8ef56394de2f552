import { SafeImage } from "@/ui/SafeImage";
import { Wordmark } from "@/ui/Wordmark";

export const EMBLEM = ["/images/telau_emblem_lg.webp", "/logo.webp"];

/** The emblem and the name, with a line under it. */
export function Brand({ line }: { line: string }) {
  return (
    <div className="flex min-w-0 items-center gap-2.5">
      <SafeImage sources={EMBLEM} alt="" className="size-10 shrink-0 object-contain" />
      <p className="min-w-0">
        <Wordmark className="mb-1 w-20 text-brand" />
        <span className="mt-0.5 block text-xs leading-tight font-semibold text-muted">{line}</span>
      </p>
    </div>
  );
}
