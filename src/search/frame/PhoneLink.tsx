/*
 * Shows a phone number as a link that calls it, written left to right in every language.
 */
import { telephoneLink } from "@/core/addresses";

interface PhoneLinkProps {
  number: string;
  title?: string;
}

export function PhoneLink({ number, title }: PhoneLinkProps) {
  return (
    <a
      href={telephoneLink(number)}
      title={title}
      dir="ltr"
      className="inline-block min-h-6 font-medium text-brand underline underline-offset-2"
    >
      {number}
    </a>
  );
}
