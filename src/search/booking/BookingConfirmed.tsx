import { CalendarCheck } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { zoneName } from "@/listing/timeZones";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { arrive } from "@/ui/display/takeFocus";
import { Outcome } from "@/ui/Outcome";
import { longDateIn, timeIn } from "./times";

interface BookingConfirmedProps {
  start: string;
  zone: string;
  forWhom: ReactNode;
  onBooked: () => void;
  onBack: () => void;
}

export function BookingConfirmed({ start, zone, forWhom, onBooked, onBack }: BookingConfirmedProps) {
  const { t, locale } = useI18n();
  return (
    <main className="grid min-h-[calc(100dvh-5rem)] place-items-center p-4">
      <Card className="flex w-full max-w-lg animate-arrive flex-col gap-4 p-6 text-center sm:p-9">
        <Outcome
          icon={CalendarCheck}
          tone="success"
          title={t("book_confirmed_title")}
          titleAs="h1"
          titleRef={arrive}
        />
        <p className="text-pretty">
          {t("book_confirmed_desc")} <strong>{longDateIn(start, locale, zone)}</strong>,{" "}
          {timeIn(start, locale, zone)} (<bdi>{zoneName(zone)}</bdi>)
        </p>
        {forWhom}
        <p className="text-sm text-pretty text-muted">{t("book_confirmed_payment_note")}</p>
        <Button size="lg" onClick={onBooked} className="mt-2">
          {t("book_view_appointments")}
        </Button>
        <Button variant="secondary" onClick={onBack}>
          {t("book_back_to_doctor")}
        </Button>
      </Card>
    </main>
  );
}
