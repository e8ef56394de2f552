/*
 * Draws the search bar for studies: a query field, two ways to hand in a document (picker or
 * paste) and the submit button. Its only own state is a ref to the file picker. The query and the
 * busy flags come in from the literature object, and submitting, typing and picking files go back
 * to it.
 */
import { Paperclip, Search } from "lucide-react";
import { useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FilePicker } from "@/ui/fields/FilePicker";
import { pastedFiles } from "@/ui/fields/pastedFiles";
import { SearchField } from "@/ui/fields/SearchField";
import { IconButton } from "@/ui/IconButton";
import type { Literature } from "./useLiterature";

export function LiteratureForm({ query, isReading, isSearching, readDocument, ...literature }: Literature) {
  const { t } = useI18n();
  const picker = useRef<HTMLInputElement>(null);

  return (
    <form
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load the page anew.
        event.preventDefault();
        literature.search(query);
      }}
      onPaste={(event) => {
        const files = pastedFiles(event);
        // A paste without files is left to the browser, so copied text still lands in the field.
        if (files.length === 0) return;
        event.preventDefault();
        readDocument(files);
      }}
      className="grid grid-cols-[auto_1fr] items-center gap-2 sm:grid-cols-[auto_1fr_auto]"
    >
      <FilePicker ref={picker} onPick={readDocument} />
      <IconButton
        variant="outlined"
        icon={Paperclip}
        label={t("medicalsearchmodal_adjuntar_informe_o_imagen_para")}
        loading={isReading}
        disabled={isSearching}
        onClick={() => picker.current?.click()}
      />
      <SearchField
        label={t(
          isReading ? "medicalsearchmodal_analizando_documento_con_ia_para" : "search_studies_placeholder",
        )}
        value={query}
        onChange={(typed) => {
          literature.setQuery(typed);
          // Once the field is empty the query no longer stems from the document, so its name goes
          // too. Editing that leaves some text keeps it.
          if (!typed) literature.forgetDocument();
        }}
        className="min-w-0"
      />
      <Button
        type="submit"
        icon={Search}
        loading={isSearching || isReading}
        disabled={!query.trim()}
        className="max-sm:col-span-2"
      >
        {t("search_action")}
      </Button>
    </form>
  );
}
