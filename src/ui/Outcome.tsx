import type { LucideIcon } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { classes } from "./classes";
import type { Tone } from "./display/tone";
import { IconTile } from "./IconTile";
import { Spinner } from "./Spinner";

export interface OutcomeProps extends Omit<ComponentProps<"div">, "title"> {
  icon?: LucideIcon;
  tone?: Tone;
  /** It is still being worked on: a spinner takes the icon's place. */
  busy?: boolean;
  title: ReactNode;
  /** "h1" where it is all that a screen shows. */
  titleAs?: "p" | "h1" | "h2";
  /** `takeFocus`, where it takes the place of the button that was pressed. */
  titleRef?: (title: HTMLElement | null) => void;
  text?: ReactNode;
}

/** Where things stand (done, under way, empty, failed), in the middle of its room. The caller sets the margins. */
export function Outcome({
  icon,
  tone,
  busy,
  title,
  titleAs: Title = "p",
  titleRef,
  text,
  className,
  children,
  ...rest
}: OutcomeProps) {
  return (
    <div
      className={classes("flex flex-col items-center gap-5 text-center outline-none", className)}
      {...rest}
    >
      {busy ? (
        <span className="flex size-16 items-center justify-center rounded-lg bg-brand-soft text-brand">
          <Spinner size={30} />
        </span>
      ) : (
        icon && <IconTile icon={icon} tone={tone} size="lg" />
      )}
      <div
        className={classes(
          "space-y-2 wrap-break-word",
          Title === "p" ? "max-w-[min(100%,24rem)]" : "max-w-[min(100%,28rem)]",
        )}
      >
        <Title
          ref={titleRef}
          tabIndex={titleRef && -1}
          className={classes(
            "font-bold text-balance outline-none",
            Title === "p" ? "text-lg" : "text-2xl tracking-tight max-sm:large-text:text-lg",
          )}
        >
          {title}
        </Title>
        {text && <p className="text-sm text-pretty text-muted">{text}</p>}
      </div>
      {children}
    </div>
  );
}
