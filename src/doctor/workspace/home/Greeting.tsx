import { useI18n } from "@/i18n/useI18n";
import { useClock } from "@/session/useClock";
import { classes } from "@/ui/classes";
import { SafeImage } from "@/ui/SafeImage";
import { greetingAt } from "../frame/doctorName";
import type { DoctorProfileRecord } from "../useDoctorProfile";

interface GreetingProps {
  doctorProfile?: DoctorProfileRecord;
}

export function Greeting({ doctorProfile }: GreetingProps) {
  const { t } = useI18n();
  const greeting = useClock((now) => greetingAt(now.getHours()));
  return (
    <div>
      <p className="text-sm font-semibold text-brand">{t("dh2_welcome")}</p>
      <h1 className="text-2xl leading-tight font-bold tracking-tight text-balance lg:text-4xl">
        {t(greeting)} <span className="block">{doctorProfile?.full_name || t("default_doctor_name")}</span>
      </h1>
    </div>
  );
}

export function EmblemPicture({ className }: { className?: string }) {
  return (
    <SafeImage
      sources={["/images/telau-emblem.webp", "/images/telau_emblem_lg.webp"]}
      alt=""
      className={classes("shrink-0 object-contain rtl:-scale-x-100", className)}
    />
  );
}
