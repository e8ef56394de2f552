import { CircleCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { IconTile } from "@/ui/IconTile";
import { Notice } from "@/ui/Notice";
import type { SavedReading } from "./api";

interface ReadingSavedProps {
  reading: SavedReading;
  onDone: () => void;
}

export function ReadingSaved({ reading, onDone }: ReadingSavedProps) {
  const { t } = useI18n();
  return (
    <Card className="flex animate-arrive flex-col items-center gap-5 px-5 py-8 text-center">
      <IconTile icon={CircleCheck} tone="success" size="lg" />
      <div ref={takeFocus} tabIndex={-1} className="outline-none">
        <h2 className="text-lg font-bold text-success">{t("health_saved")}</h2>
        <p dir="auto" className="mt-1 text-4xl font-extrabold">
          {reading.display}
        </p>
      </div>
      {reading.message && (
        <Notice tone="warning" className="text-start">
          <p dir="auto">{reading.message}</p>
        </Notice>
      )}
      <Button size="lg" className="w-full" onClick={onDone}>
        {t("health_done")}
      </Button>
    </Card>
  );
}
