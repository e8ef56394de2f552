/*
 * Shows four facts about one doctor's file, each as a row with a label, a value, a caption and a
 * status badge. The rows are built afresh from the record on every render, and the list below only
 * lays them out. Name and place take their badge from the status of the whole file, while email
 * and phone take it from whether a value is there at all.
 */
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { TitledCard } from "@/ui/TitledCard";
import { statusOf, type VerificationRecord, verificationDoctorName, verificationLocation } from "./record";
import { VerificationStatusBadge } from "./VerificationStatusBadge";

export function IdentityCard({ record }: { record: VerificationRecord }) {
  const { t } = useI18n();
  const { email, phone } = record;
  // A rejected file gives false here just as a pending one does, so its name and place rows carry
  // the pending badge.
  const verified = statusOf(record) === "verified";
  // The label doubles as the React key of its row, so no two rows may share one. With an email, no
  // phone and a pending file, the four flags come out as false, true, false, false.
  const rows: [label: TextKey, value: string, caption: TextKey, checked: boolean][] = [
    [
      "verificationdetail_nombre_del_profesional",
      verificationDoctorName(record, t),
      "verificationdetail_cotejo_con_dni_nie",
      verified,
    ],
    [
      "verificationdetail_correo_electronico",
      email || "N/A",
      "verificationdetail_verificacion_de_buzon_seguro",
      Boolean(email),
    ],
    [
      "verificationdetail_telefono_de_contacto",
      phone || t("verificationdetail_no_registrado"),
      "verificationdetail_sms_otp_2fa",
      Boolean(phone),
    ],
    [
      "verificationdetail_pais_y_residencia_fiscal",
      verificationLocation(record, t),
      "verificationdetail_validacion_territorial",
      verified,
    ],
  ];

  return (
    <TitledCard
      title={t("verificationdetail_identidad_personal_y_de_contacto")}
      subtitle={t("verificationdetail_cotejo_de_datos_civiles_y")}
      end={<Badge tone="brand">{t("verificationdetail_datos_verificables")}</Badge>}
    >
      <ul className="divide-y divide-line">
        {rows.map(([label, value, caption, checked]) => (
          <li key={label} className="flex flex-wrap items-center gap-x-4 gap-y-1.5 py-3 first:pt-0 last:pb-0">
            <p className="min-w-0 flex-1 basis-40">
              <span className="block text-xs text-muted">{t(label)}</span>
              <bdi className="text-sm font-semibold wrap-anywhere">{value}</bdi>
            </p>
            <span className="text-xs text-muted max-lg:hidden">{t(caption)}</span>
            <VerificationStatusBadge status={checked ? "verified" : "pending"} />
          </li>
        ))}
      </ul>
    </TitledCard>
  );
}
