import { LocateFixed, Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { FormButtons } from "@/ui/fields/FormButtons";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import { TextField } from "@/ui/fields/TextField";
import type { ZoneDraft } from "./api";

interface ZoneEditorProps {
  draft: ZoneDraft;
  hasZone: boolean;
  busy: boolean;
  onChange: (draft: ZoneDraft) => void;
  onSave: () => void;
  onMove: () => void;
  onRemove: () => void;
  onCancel: () => void;
}

const RADII = [200, 500, 1000, 2000].map((metres) => ({
  value: String(metres),
  label: metres < 1000 ? `${metres} m` : `${metres / 1000} km`,
}));

export function ZoneEditor({
  draft,
  hasZone,
  busy,
  onChange,
  onSave,
  onMove,
  onRemove,
  onCancel,
}: ZoneEditorProps) {
  const { t } = useI18n();
  const heading = t(hasZone ? "loc_zone_edit" : "loc_zone_new");
  return (
    <Card className="flex flex-col gap-4 p-4 sm:p-6">
      <h2 ref={takeFocus} tabIndex={-1} className="text-lg leading-snug font-bold outline-none">
        {heading}
      </h2>
      <SegmentedControl
        label={heading}
        options={RADII}
        value={String(draft.radius_m)}
        onChange={(metres) => onChange({ ...draft, radius_m: Number(metres) })}
        className="whitespace-nowrap *:[direction:ltr]"
      />
      <TextField
        label={t("loc_zone_label_ph")}
        labelHidden
        placeholder={t("loc_zone_label_ph")}
        hint={t("loc_zone_hint")}
        maxLength={60}
        value={draft.label}
        onChange={(label) => onChange({ ...draft, label })}
      />
      {hasZone && (
        <div className="flex flex-wrap gap-2 *:grow">
          <Button variant="secondary" icon={LocateFixed} disabled={busy} onClick={onMove}>
            {t("loc_zone_move_here")}
          </Button>
          <Button variant="danger" icon={Trash2} disabled={busy} onClick={onRemove}>
            {t("loc_zone_remove")}
          </Button>
        </div>
      )}
      <FormButtons onCancel={onCancel} cancelLabel={t("kqr_cancel")}>
        <Button loading={busy} onClick={onSave}>
          {t("loc_zone_save")}
        </Button>
      </FormButtons>
    </Card>
  );
}
