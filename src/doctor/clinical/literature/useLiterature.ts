/*
 * Holds the state of the literature search and runs its two actions: searching, and reading a
 * document to get a query from it. A document that yields words leads into the same search as
 * typed text. The first search starts on arrival, from a question left by another page, the
 * searcher's condition or a default.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { uploadDocuments } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { type LiteratureResult, searchLiterature } from "./api";
import { firstConditionOf, queryFromDocument, type Searcher } from "./queries";
import { useLeftQuestion } from "./useLeftQuestion";

export type Literature = ReturnType<typeof useLiterature>;

/** A search that starts by itself, and again in another language. Its results stay when the next one fails. */
export function useLiterature(access: BackendAccess, searcher?: Searcher) {
  const { t, language } = useI18n();
  const [query, setQuery] = useState("");
  const [found, setFound] = useState<{ results: LiteratureResult[]; query: string }>();
  const [documentName, setDocumentName] = useState("");

  const searching = useAction(access, searchLiterature, {
    repeat: "replace",
    inline: true,
    failure: {
      otherwise: "medicalsearchmodal_ocurrio_un_error_al_buscar",
      unreachable: "medicalsearchmodal_error_al_conectar_con_el_servidor",
    },
    // Kept as a pair, because the text in the field can change after the answer came.
    onDone: (results, query) => setFound({ results, query }),
  });
  const reading = useAction(access, (access, files: File[]) => uploadDocuments(access, files, { language }), {
    inline: true,
    failure: { otherwise: "medicalsearchmodal_no_se_pudo_extraer_terminos", detail: "ignored" },
    onDone: (document = {}) => {
      const words = queryFromDocument(document);
      // A document without usable words ends in an error; the query and the earlier document name
      // stay as they were.
      if (!words) return reading.setError(t("medicalsearchmodal_no_se_pudo_extraer_terminos"));
      setDocumentName(document.filename || t("attached_document"));
      search(words);
    },
  });

  function search(words: string) {
    // Blank words return before the query or an error is touched.
    if (!words.trim()) return;
    setQuery(words);
    // The reading error is shown ahead of the search error, so an old one would hide how this
    // search ends.
    reading.clearError();
    void searching.run(words.trim(), searcher?.id);
  }

  const arrival = useRef({ language, question: useLeftQuestion().trim() });
  const begin = useEffectEvent((defaultQuery: string) => {
    // The left question belongs to the language of arrival. After a change it is dropped for good,
    // even if that language is chosen again.
    if (language !== arrival.current.language) arrival.current.question = "";
    search(arrival.current.question || firstConditionOf(searcher) || defaultQuery);
  });
  // By the text, not by the language: a language's texts arrive after it was chosen.
  const defaultQuery = t("medsearch_default_query");
  useEffect(() => begin(defaultQuery), [defaultQuery]);

  return {
    query,
    setQuery,
    search,
    isSearching: searching.busy,
    /** With the query that they answer. Nothing until the first answer. */
    found,
    error: reading.error ?? searching.error,
    readDocument(files: File[]) {
      // Otherwise the error of an earlier search would stay on screen while the document is read.
      searching.clearError();
      void reading.run(files);
    },
    isReading: reading.busy,
    documentName,
    // Only the name goes; the query and the results stay.
    forgetDocument: () => setDocumentName(""),
  };
}
