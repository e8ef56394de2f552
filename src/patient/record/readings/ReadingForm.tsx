import { Camera } from "lucide-react";
import { useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FilePicker } from "@/ui/fields/FilePicker";
import { FormError } from "@/ui/fields/FormError";
import { TextField } from "@/ui/fields/TextField";
import type { ReadingKind } from "./readingKinds";
import type { ReadingEntry } from "./useReadingEntry";

interface ReadingFormProps {
  kind: ReadingKind;
  entry: ReadingEntry;
}

/** The numbers of one reading, typed or read from a photo of the device. */
export function ReadingForm({ kind, entry }: ReadingFormProps) {
  const { t } = useI18n();
  const camera = useRef<HTMLInputElement>(null);

  return (
    <Card className="p-5 sm:p-6">
      <form
        className="flex flex-col gap-4"
        onSubmit={(event) => {
          event.preventDefault();
          entry.save();
        }}
      >
        {kind.fields.map(({ label, example }, place) => (
          <TextField
            key={example}
            label={label ? t(label) : kind.unit}
            placeholder={example}
            inputMode={kind.keyboard}
            autoComplete="off"
            autoFocus={place === 0}
            value={entry.texts[place] ?? ""}
            onChange={(text) => entry.type(place, text)}
            className="[&_input]:text-center! [&_input]:h-18 [&_input:not(:placeholder-shown)]:text-4xl [&_input:not(:placeholder-shown)]:font-bold [&_label]:text-base"
          />
        ))}
        <FilePicker
          ref={camera}
          multiple={false}
          accept="image/*"
          capture="environment"
          onPick={([photo]) => entry.readPhoto(photo!)}
        />
        <Button
          variant="secondary"
          size="lg"
          icon={Camera}
          loading={entry.readingPhoto}
          onClick={() => camera.current?.click()}
        >
          {t(entry.readingPhoto ? "health_photo_reading" : "health_photo")}
        </Button>
        <FormError text={entry.error} />
        <Button type="submit" size="lg" loading={entry.saving}>
          {t(entry.saving ? "health_saving" : "health_save")}
        </Button>
        <p className="text-center text-xs text-muted">{t("health_voice_hint")}</p>
      </form>
    </Card>
  );
}
