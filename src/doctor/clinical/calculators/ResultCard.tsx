import { type ReactNode, useEffect, useRef } from "react";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import type { Hue } from "@/ui/display/hue";
import type { Tone } from "@/ui/display/tone";

interface ResultCardProps {
  caption?: string;
  title: ReactNode;
  verdict: string;
  /** Of the verdict; a hue stands in its place. */
  tone: Tone;
  hue?: Hue;
  /** The card is brought into view whenever this is another: on a phone it lies below the form. */
  answer?: object;
  children: ReactNode;
}

export function ResultCard({ caption, title, verdict, tone, hue, answer, children }: ResultCardProps) {
  const card = useRef<HTMLElement>(null);
  useEffect(() => {
    if (answer) card.current?.scrollIntoView({ block: "nearest" });
  }, [answer]);

  return (
    <Card ref={card} role="status" className="flex scroll-mt-32 scroll-mb-4 flex-col gap-4 p-5 text-sm">
      <header className="flex flex-wrap items-start justify-between gap-x-4 gap-y-2">
        <div className="min-w-0">
          {caption && <p className="text-xs text-muted">{caption}</p>}
          <h2 className="text-lg leading-snug font-bold">{title}</h2>
        </div>
        <Badge tone={tone} hue={hue}>
          {verdict}
        </Badge>
      </header>
      {children}
    </Card>
  );
}
