/*
 * Keeps in one table how each status looks and what is said about it, so that badge, picker,
 * summary and decision don't each choose for themselves. The components look up a row by the
 * normalised status and translate its text keys when they render.
 */
import { BadgeCheck, CircleX, Clock, type LucideIcon } from "lucide-react";
import type { TextKey } from "@/i18n/lookup";
import type { VerificationStatus } from "./record";

interface StatusLook {
  tone: "success" | "warning" | "danger";
  icon: LucideIcon;
  /** The colour of its mark alone. */
  ink: string;
  badge: TextKey;
  /**
   * Follows the doctor's name, in brackets, in each option of the picker.
   */
  choice: TextKey;
  headline: TextKey;
  lastStep: TextKey;
  /** Sent when the verifier has written nothing. */
  defaultNote: TextKey;
  /**
   * The toast after a saved decision. Review passes the doctor's name as the parameter "value".
   */
  outcome: TextKey;
}

/**
 * The Record type demands a row for every status, so adding one to VerificationStatus fails to
 * compile until its look is given here.
 */
export const STATUSES: Record<VerificationStatus, StatusLook> = {
  verified: {
    tone: "success",
    icon: BadgeCheck,
    ink: "text-success",
    badge: "status_verified",
    choice: "verificationdetail_verificado",
    headline: "verificationdetail_colegiacion_y_perfil_aprobado",
    lastStep: "verificationdetail_aprobado_y_verificado_oficialmente",
    defaultNote: "verificationdetail_medico_verificado_y_acreditado_ofici",
    outcome: "verificationdetail_el_ha_sido_aprobado_y",
  },
  rejected: {
    tone: "danger",
    icon: CircleX,
    ink: "text-danger",
    badge: "status_rejected",
    choice: "verificationdetail_rechazado",
    headline: "verificationdetail_solicitud_no_conforme",
    lastStep: "status_rejected",
    defaultNote: "verificationdetail_solicitud_de_verificacion_rechazada_",
    outcome: "verificationdetail_el_estado_se_ha_establecido",
  },
  pending: {
    tone: "warning",
    icon: Clock,
    ink: "text-warning",
    badge: "status_pending",
    choice: "verificationdetail_pendiente",
    headline: "verificationdetail_auditoria_pendiente_de_validacion",
    lastStep: "verificationdetail_pendiente_de_revision",
    defaultNote: "verificationdetail_solicitud_en_revision_pendiente_de",
    outcome: "verificationdetail_el_estado_se_ha_establecido_2",
  },
};
