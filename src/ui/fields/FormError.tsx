import { useEffect, useRef } from "react";
import { classes } from "../classes";
import { Notice } from "../Notice";

interface FormErrorProps {
  /** Nothing shows without it. */
  text?: string;
  className?: string;
}

/** Why a form was not accepted. It is read out, and brought into view: long forms scroll. */
export function FormError({ text, className }: FormErrorProps) {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (text) place.current?.scrollIntoView({ block: "nearest" });
  }, [text]);

  if (!text) return null;
  return (
    <div ref={place} className={classes("scroll-my-28", className)}>
      <Notice tone="danger">
        <p dir="auto" className="wrap-anywhere">
          {text}
        </p>
      </Notice>
    </div>
  );
}
