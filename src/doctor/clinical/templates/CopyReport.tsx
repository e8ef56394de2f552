import { Check, CircleCheck, Copy, TriangleAlert } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { useCopy } from "@/ui/text/useCopy";
import {
  missingTemplateFields,
  renderTemplate,
  type TemplateNode,
  type TemplateValues,
} from "./templateLanguage";

/** How much is left to fill in, and the way to the clipboard. */
export function CopyReport({ nodes, values }: { nodes: TemplateNode[]; values: TemplateValues }) {
  const { t } = useI18n();
  const { copied, copy } = useCopy(2500);
  const [refused, setRefused] = useState(false);
  const missing = missingTemplateFields(nodes, values).length;

  return (
    <div className="flex flex-wrap items-center justify-between gap-3">
      <Badge tone={missing ? "warning" : "success"} icon={missing ? TriangleAlert : CircleCheck}>
        {missing ? `${t("notetpl_missing")}: ${missing}` : t("notetpl_complete")}
      </Badge>
      <Button
        icon={copied ? Check : Copy}
        onClick={async () => setRefused(!(await copy(renderTemplate(nodes, values))))}
        className="max-sm:w-full"
      >
        {t(copied ? "notetpl_copied" : "notetpl_copy")}
      </Button>
      <FormError text={refused ? t("creport_error") : undefined} className="w-full" />
    </div>
  );
}
