import { type LucideIcon, Plus } from "lucide-react";
import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import type { Tone } from "@/ui/display/tone";
import { IconTile } from "@/ui/IconTile";
import type { SectionId } from "./sections";
import { useWording } from "./wording";

interface SectionProps {
  id: SectionId;
  title: TextKey;
  icon: LucideIcon;
  tone?: Tone;
  /** The button shows only with `onAdd`. */
  addLabel?: TextKey;
  onAdd?: () => void;
  children: ReactNode;
}

export function Section({ id, title, icon, tone, addLabel, onAdd, children }: SectionProps) {
  const { say } = useWording();
  return (
    <Card id={id} className="flex scroll-mt-24 flex-col gap-3 p-4 wrap-break-word sm:p-6">
      <div className="flex flex-wrap items-center gap-3">
        <IconTile icon={icon} tone={tone} />
        <h2 id={`${id}-title`} className="min-w-0 flex-1 basis-32 text-xl font-bold">
          {say(title)}
        </h2>
        {addLabel && onAdd && (
          <Button variant="soft" icon={Plus} aria-describedby={`${id}-title`} onClick={onAdd}>
            {say(addLabel)}
          </Button>
        )}
      </div>
      {children}
    </Card>
  );
}
