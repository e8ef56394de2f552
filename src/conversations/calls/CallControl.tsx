import type { LucideIcon } from "lucide-react";
import type { ComponentProps } from "react";
import { classes } from "@/ui/classes";
import { Spinner } from "@/ui/Spinner";

const looks = {
  plain: "bg-white/15 group-enabled:group-hover:bg-white/25",
  danger: "bg-danger group-enabled:group-hover:bg-danger-strong",
  answer: "bg-teal-strong ring-4 ring-teal/40",
};

interface CallControlProps extends Omit<ComponentProps<"button">, "children"> {
  icon: LucideIcon;
  caption: string;
  hint?: string;
  look?: keyof typeof looks;
  large?: boolean;
  loading?: boolean;
}

/** A round button on the dark ground of a call, with its word beneath. */
export function CallControl(props: CallControlProps) {
  const { icon: Icon, caption, hint, look = "plain", large, loading, className, ...rest } = props;
  return (
    <button
      type="button"
      title={hint ?? caption}
      className={classes(
        "group flex flex-col items-center gap-1.5 rounded-md font-semibold text-white disabled:cursor-not-allowed",
        large ? "text-sm" : "text-xs",
        className,
      )}
      {...rest}
    >
      <span
        className={classes(
          "flex items-center justify-center rounded-full transition group-disabled:opacity-50",
          large ? "size-18" : "size-12",
          looks[look],
        )}
      >
        {loading ? <Spinner /> : <Icon size={large ? 30 : 20} aria-hidden />}
      </span>
      {caption}
    </button>
  );
}
