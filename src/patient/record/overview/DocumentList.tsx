/*
 * Shows documents as cards and leaves waiting, failure and emptiness to `Listed`. Which card is
 * open is the caller's state: a card that opens hands up its id, one that closes hands up
 * undefined.
 */
import type { PatientDocument } from "@/health/documents";
import type { TextKey } from "@/i18n/lookup";
import { DocumentEntry } from "./DocumentEntry";
import { Listed } from "./Listed";
import type { OverviewList } from "./useOverview";

/**
 * The first ones in the order of the list; nothing here tells the reader of the rest.
 */
const MOST_DOCUMENTS = 20;

/** Of all reports and analyses, one is open at a time. */
export interface OpenDocument {
  openId?: PatientDocument["id"];
  onOpen: (id?: PatientDocument["id"]) => void;
}

interface DocumentListProps extends OpenDocument {
  list: OverviewList<PatientDocument>;
  empty: TextKey;
}

export function DocumentList({ list, empty, openId, onOpen }: DocumentListProps) {
  return (
    <Listed list={list} empty={empty}>
      {(documents) => (
        <ul className="space-y-3">
          {documents.slice(0, MOST_DOCUMENTS).map((document) => (
            <DocumentEntry
              key={document.id}
              document={document}
              open={document.id === openId}
              onOpen={(open) => onOpen(open ? document.id : undefined)}
            />
          ))}
        </ul>
      )}
    </Listed>
  );
}
