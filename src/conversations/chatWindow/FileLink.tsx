import { Download, ExternalLink } from "lucide-react";
import type { ReactNode } from "react";

interface FileLinkProps {
  address: string;
  label: string;
  /** The name under which it is saved; without one it opens. */
  download?: string;
  /** Words beside the sign. */
  children?: ReactNode;
}

/** Opens or saves an attachment, in the colour of the text around it. */
export function FileLink({ address, label, download, children }: FileLinkProps) {
  const Sign = download ? Download : ExternalLink;
  return (
    <a
      href={address}
      target="_blank"
      rel="noopener noreferrer"
      download={download}
      title={label}
      aria-label={label}
      className="inline-flex min-h-10 shrink-0 items-center gap-2 rounded-sm px-3 text-xs font-semibold transition-colors hover:bg-current/10"
    >
      <Sign size={16} aria-hidden />
      {children}
    </a>
  );
}
