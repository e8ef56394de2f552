/*
 * Frames one part of the overview in a titled card and turns its wording keys into text. The add
 * button needs both its label and its handler.
 */
import { type LucideIcon, Plus } from "lucide-react";
import type { ReactNode } from "react";
import type { TextKey } from "@/i18n/lookup";
import { Button } from "@/ui/Button";
import type { Tone } from "@/ui/display/tone";
import { TitledCard } from "@/ui/TitledCard";
import type { SectionId } from "./sections";
import { useWording } from "./wording";

interface SectionProps {
  /**
   * Set on the card as well, where the scroll margin leaves room above it when the page jumps
   * there.
   */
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
  // Used twice for the title: as the heading, and as the description of the add button, which
  // tells a screen reader what is being added to.
  const { say } = useWording();
  return (
    <TitledCard
      large
      id={id}
      icon={icon}
      tone={tone}
      title={say(title)}
      className="scroll-mt-24"
      end={
        addLabel &&
        onAdd && (
          <Button variant="soft" icon={Plus} aria-description={say(title)} onClick={onAdd}>
            {say(addLabel)}
          </Button>
        )
      }
    >
      {children}
    </TitledCard>
  );
}
