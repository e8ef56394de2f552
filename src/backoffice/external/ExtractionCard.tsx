import { WandSparkles } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { isEnter } from "@/ui/fields/isEnter";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import type { ListingEditor } from "./useListingEditor";

export function ExtractionCard({ editor }: { editor: ListingEditor }) {
  const { t } = useI18n();
  const { id, link } = editor.draft;
  return (
    <TitledCard
      title={t("cm_search_title")}
      subtitle={t("cm_search_hint")}
      end={id !== undefined && <Badge>{t("cm_editing_id", { id })}</Badge>}
    >
      <div className="flex flex-col gap-3 lg:flex-row">
        <TextField
          label={t("cm_search_title")}
          labelHidden
          dir="ltr"
          inputMode="url"
          placeholder="https://maps.app.goo.gl/…"
          value={link}
          onChange={editor.setLink}
          onKeyDown={(event) => isEnter(event) && editor.extract()}
          className="flex-1"
        />
        <Button
          variant="soft"
          icon={WandSparkles}
          loading={editor.extracting}
          disabled={editor.busy || !link.trim()}
          onClick={editor.extract}
        >
          {t(editor.extracting ? "cm_searching" : "cm_extract")}
        </Button>
      </div>
    </TitledCard>
  );
}
