/*
 * Writes one line on the origin of a fact, in three forms: a link when the document has a usable
 * address, a sentence naming the document when it has none, and a sentence about the profile when
 * there is no source.
 */
import { FileText, UserRound } from "lucide-react";
import { safeWebAddress } from "@/core/addresses";
import type { FactSource } from "@/health/facts";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { Dotted } from "./Dotted";
import { useWording } from "./wording";

/** Where something comes from: a document, or without one the profile. */
export function SourceNote({ source }: { source: FactSource | null }) {
  const { say, dateOf } = useWording();
  const Icon = source ? FileText : UserRound;
  const address = safeWebAddress(source?.url);
  const name = source?.name || say("sh_report");
  // The link simply drops a missing date, while the sentence puts a dash in its place.
  const date = dateOf(source?.date);

  return (
    <p className="flex items-baseline gap-2 text-sm text-muted">
      <Icon size={16} aria-hidden className="shrink-0 translate-y-0.5" />
      {address ? (
        <ExternalLink href={address}>
          <Dotted parts={[name, date]} />
        </ExternalLink>
      ) : (
        say(source ? "sh_cited" : "sh_profile_only", { name, date: date || "—" })
      )}
    </p>
  );
}
