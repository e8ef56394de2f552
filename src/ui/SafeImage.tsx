import { type ComponentProps, type ReactNode, useState } from "react";

interface SafeImageProps extends Omit<ComponentProps<"img">, "src" | "onError"> {
  alt: string;
  /** Tried one after another; those that are missing are passed over. */
  sources: readonly (string | null | undefined)[];
  /** Shown when no picture can be loaded. */
  fallback?: ReactNode;
}

/** A picture that may not be there. */
export function SafeImage({ sources, fallback = null, alt, ...rest }: SafeImageProps) {
  const [failed, setFailed] = useState<readonly string[]>([]);
  const source = sources.find((candidate) => candidate && !failed.includes(candidate));
  if (!source) return fallback;
  return <img {...rest} key={source} alt={alt} src={source} onError={() => setFailed([...failed, source])} />;
}
