import { CalendarCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { zoneName } from "@/listing/timeZones";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ForMeNotice } from "./ForMeNotice";
import { longDateIn, timeIn } from "./times";

interface BookingConfirmedProps {
  start: string;
  zone: string;
  onBooked: () => void;
  onBack: () => void;
}

/** It takes the place of the button that was pressed, so it has to be announced. */
const takeFocus = (title: HTMLElement | null) => title?.focus();

export function BookingConfirmed({ start, zone, onBooked, onBack }: BookingConfirmedProps) {
  const { t, locale } = useI18n();
  return (
    <main className="grid min-h-[calc(100dvh/var(--text-zoom)-5rem)] place-items-center p-4">
      <Card className="flex w-full max-w-lg animate-arrive flex-col gap-4 p-6 text-center sm:p-9">
        <IconTile icon={CalendarCheck} tone="success" size="lg" className="self-center" />
        <h1
          ref={takeFocus}
          tabIndex={-1}
          className="scroll-mt-40 text-2xl font-bold text-balance outline-none"
        >
          {t("book_confirmed_title")}
        </h1>
        <p className="text-pretty">
          {t("book_confirmed_desc")} <strong>{longDateIn(start, locale, zone)}</strong>,{" "}
          {timeIn(start, locale, zone)} (<bdi>{zoneName(zone)}</bdi>)
        </p>
        <ForMeNotice />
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
