/*
 * Shows a full-screen page with an introduction and a list of points on data protection. The
 * caller picks one of two sets of texts by `wording`, and both go through the same markup. The
 * table holds translation keys, not texts, so the language is settled only when the page renders.
 */
import { BadgeCheck, Lock, type LucideIcon, ShieldCheck } from "lucide-react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

/**
 * The title also serves as the React key of its point, so it must be unique within one wording.
 */
type Point = [icon: LucideIcon, title: TextKey, text: TextKey];

/** The two layouts of the home word the same promise differently. */
const WORDINGS: Record<"phone" | "desktop", { subtitle: TextKey; points: Point[] }> = {
  phone: {
    subtitle: "patienthome_seguridad_de_grado_hospitalario_y",
    points: [
      [Lock, "patienthome_cifrado_de_extremo_a_extremo", "patienthome_todos_tus_datos_consultas_e"],
      [
        BadgeCheck,
        "patienthome_cumplimiento_iso_27001_rgpd",
        "patienthome_auditorias_continuas_de_seguridad_de",
      ],
      [
        ShieldCheck,
        "patienthome_privacidad_clinica_absoluta",
        "patienthome_tus_informes_jamas_son_compartidos",
      ],
    ],
  },
  desktop: {
    subtitle: "patienthomedesktop_seguridad_de_grado_hospitalario_y",
    points: [
      [
        Lock,
        "patienthome_cifrado_de_extremo_a_extremo",
        "patienthomedesktop_todos_los_datos_analisis_clinicos",
      ],
      [
        BadgeCheck,
        "patienthome_cumplimiento_iso_27001_rgpd",
        "patienthomedesktop_auditorias_continuas_de_seguridad_de",
      ],
      [
        ShieldCheck,
        "patienthomedesktop_privacidad_absoluta_de_tus_consultas",
        "patienthomedesktop_tus_informes_y_consultas_medicas",
      ],
    ],
  },
};

/**
 * The allowed wordings follow the table's type. A further layout has to be added to that `Record`
 * first, and the compiler then asks for its texts.
 */
interface SecuritySheetProps {
  wording: keyof typeof WORDINGS;
  onClose: () => void;
}

/** How the patient's data is protected. */
export function SecuritySheet({ wording, onClose }: SecuritySheetProps) {
  const { t } = useI18n();
  // Each wording must have an entry, so this lookup needs no fallback.
  const { subtitle, points } = WORDINGS[wording];
  // There is no open flag, so the parent mounts the sheet to show it and removes it in `onClose`,
  // which the page and the button at the end share. JSX drops the line break after the bold name,
  // so a space or a comma wanted there has to come from the translated text that follows.
  return (
    <FullScreenPage
      maxWidth="lg"
      title={t("patient_data_protected")}
      subtitle={t(subtitle)}
      icon={<ShieldCheck size={20} aria-hidden />}
      onClose={onClose}
    >
      <Card className="flex flex-col gap-6 p-6">
        <p>
          {t("patienthome_en")} <strong>TELAU</strong>
          {t("patienthome_la_confidencialidad_y_proteccion_de")}
        </p>
        {points.map(([icon, title, text]) => (
          <div key={title} className="flex gap-4">
            <IconTile icon={icon} />
            <div>
              <h2 className="font-bold">{t(title)}</h2>
              <p className="mt-1 text-sm text-muted">{t(text)}</p>
            </div>
          </div>
        ))}
        <Button size="lg" onClick={onClose}>
          {t("patient_understood")}
        </Button>
      </Card>
    </FullScreenPage>
  );
}
