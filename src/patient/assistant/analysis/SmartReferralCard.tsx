/*
 * Suggests a specialty for an analysed document and offers two ways on: the doctor directory and a
 * WhatsApp message. One specialty, worked out from the analysis on each render, feeds the heading,
 * both buttons and the message.
 */
import { CalendarPlus, MessageCircle, Stethoscope } from "lucide-react";
import { shareByWhatsApp } from "@/core/sharing";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import type { ShownAnalysis } from "../documents/shownAnalysis";
import { relatedSpecialty } from "./referral";

interface SmartReferralCardProps {
  analysis: ShownAnalysis;
  /**
   * Receives the specialty by the name that relatedSpecialty returns, not by its translation.
   */
  onOpenDoctorDirectory?: (specialty: string) => void;
}

/** Names the specialty that a document belongs to, and the ways to a doctor of it. */
export function SmartReferralCard({ analysis, onOpenDoctorDirectory }: SmartReferralCardProps) {
  const { t, language } = useI18n();
  // There is a result even if nothing in the document fits: relatedSpecialty then returns
  // "Medicina General", so the card needs no empty state.
  const specialty = relatedSpecialty(analysis);
  // Two forms are kept apart: name is for people to read, in the heading, the button and the
  // message, while specialty stays untranslated for the directory. Swapping them would make what
  // the directory receives depend on the language of the app.
  const name = translateSpecialty(specialty, language, t);
  return (
    <Card className="p-5 sm:p-6">
      <div className="flex items-start gap-4">
        <IconTile icon={Stethoscope} tone="teal" />
        <div className="min-w-0">
          <div className="flex flex-wrap gap-2">
            <Badge tone="teal">{t("documentanalyzer_recomendacion_especialista")}</Badge>
            <Badge>{t("documentanalyzer_matching_telau_ai")}</Badge>
          </div>
          <h2 className="mt-2.5 text-lg font-bold text-balance">
            {t("documentanalyzer_derivacion_sugerida")} {name}
          </h2>
        </div>
      </div>
      <div className="mt-5 flex flex-col gap-3 sm:flex-row sm:flex-wrap">
        <Button variant="soft" icon={CalendarPlus} onClick={() => onOpenDoctorDirectory?.(specialty)}>
          {t("documentanalyzer_agendar_cita_con")} {name}
        </Button>
        <Button
          variant="secondary"
          icon={MessageCircle}
          onClick={() => shareByWhatsApp(t("docanalyzer_wa_referral", { specialty: name }))}
        >
          {t("documentanalyzer_consultar_whatsapp_especialista")}
        </Button>
      </div>
    </Card>
  );
}
