import { type ElementType, useState } from "react";
import { textDiffers, useTranslationOf } from "./autoTranslate";
import { useI18n } from "./useI18n";

interface TranslatedTextProps {
  text: string | undefined;
  className?: string;
  /** The element that carries the text. */
  as?: ElementType;
  quoted?: boolean;
}

/** What somebody wrote, in the reader's language, with a switch to the text as written. */
export function TranslatedText({ text, className, as: Element = "p", quoted = false }: TranslatedTextProps) {
  const { t } = useI18n();
  const translated = useTranslationOf(text ?? "");
  const [asWritten, setAsWritten] = useState(false);
  if (!text) return null;

  const differs = textDiffers(text, translated);
  const shown = differs && !asWritten ? translated : text;

  return (
    <>
      <Element className={className} dir="auto">
        {quoted ? `"${shown}"` : shown}
      </Element>
      {differs && (
        <button
          type="button"
          className="py-1 text-muted text-xs underline underline-offset-2 hover:text-ink"
          onClick={() => setAsWritten(!asWritten)}
        >
          {t(asWritten ? "mchat_see_translation" : "mchat_see_original")}
        </button>
      )}
    </>
  );
}
