import { MessageCircle, Stethoscope } from "lucide-react";
import { HOSTS } from "@/core/settings";
import { shareByWhatsApp } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import { Avatar, initialsOf } from "@/ui/Avatar";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { TitledCard } from "@/ui/TitledCard";
import type { ReferralSpecialist, SmartReferral } from "./patientRecord";

interface ReferralBoxProps {
  referral: SmartReferral;
  patientName: string;
}

/** The specialty that the patient's documents point to, with colleagues to refer to. */
export function ReferralBox({ referral, patientName }: ReferralBoxProps) {
  const { t } = useI18n();
  const { recommended_specialty, reason, matched_keywords = [], available_specialists = [] } = referral;

  const share = ({ full_name, specialty }: ReferralSpecialist) =>
    shareByWhatsApp(
      t("doctordashboard_hola_dr_a_le_comparto", {
        full_name,
        patientName,
        reason: reason || t("doctordashboard_valoracion_especializada"),
        specialty,
      }),
    );

  return (
    <TitledCard icon={Stethoscope} tone="teal" title={t("dda_related_title")} subtitle={t("dda_related_sub")}>
      <p className="text-sm">
        {t("dda_specialty_label")}{" "}
        <strong>{recommended_specialty || t("doctordashboard_especialidad")}</strong>
      </p>
      {reason && (
        <p className="-mt-3 text-sm">
          <bdi>{reason}</bdi>
        </p>
      )}
      {matched_keywords.length > 0 && (
        <div className="flex flex-wrap items-center gap-2 text-xs text-muted">
          {t("dda_keywords")}
          {matched_keywords.map((keyword) => (
            <Badge key={keyword} tone="teal">
              <bdi>#{keyword}</bdi>
            </Badge>
          ))}
        </div>
      )}
      {available_specialists.length > 0 && (
        <>
          <h3 className="text-sm font-bold">{t("doctordashboard_especialistas_disponibles_en_cuadro_")}</h3>
          <ul className="mt-1 divide-y divide-line">
            {available_specialists.map((specialist) => (
              <li key={specialist.id} className="flex flex-wrap items-center gap-3 py-3 last:pb-0">
                <SpecialistPhoto {...specialist} />
                <span className="min-w-0 flex-1 basis-40 text-sm">
                  <span className="block font-semibold">
                    {specialist.full_name || t("doctordashboard_especialista")}
                  </span>
                  <span className="block text-xs text-muted">
                    {[specialist.specialty || t("doctordashboard_especialidad"), specialist.city]
                      .filter(Boolean)
                      .join(" · ")}
                  </span>
                </span>
                <Button
                  variant="secondary"
                  size="sm"
                  icon={MessageCircle}
                  title={t("doctordashboard_derivar_paciente_por_whatsapp_con")}
                  onClick={() => share(specialist)}
                >
                  {t("doctordashboard_derivar")}
                </Button>
              </li>
            ))}
          </ul>
        </>
      )}
    </TitledCard>
  );
}

function SpecialistPhoto({ full_name, photo_url }: ReferralSpecialist) {
  const { t } = useI18n();
  const name = encodeURIComponent(full_name || t("doctordashboard_especialista"));
  return (
    <Avatar
      sources={[photo_url, `${HOSTS.avatars}/api/?name=${name}&background=0D8ABC&color=fff`]}
      fallback={initialsOf(full_name)}
      className="size-11"
    />
  );
}
