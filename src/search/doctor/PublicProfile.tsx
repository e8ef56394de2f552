/*
 * Lays out a doctor's public page: the card with fees and booking beside a column of hours,
 * reviews and practice. The doctor arrives already loaded; fees, hours and reviews also take
 * `apiUrl`. Specialties are translated once here and serve both the card and the page's
 * description. Booking itself is left to the caller, through `canBook` and `onBook`.
 */
import { CalendarPlus } from "lucide-react";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { DoctorFeesPanel } from "@/listing/fees/DoctorFeesPanel";
import { NO_REVIEWS } from "@/listing/reviews/api";
import { DoctorReviews } from "@/listing/reviews/DoctorReviews";
import { Button } from "@/ui/Button";
import { TitledCard } from "@/ui/TitledCard";
import type { PublicDoctorListing } from "./api";
import { PublicDoctorCard } from "./PublicDoctorCard";
import { PublicHours } from "./PublicHours";
import { PublicPractice } from "./PublicPractice";
import { usePageDescription } from "./usePageDescription";

interface PublicProfileProps {
  apiUrl: string;
  doctor: PublicDoctorListing;
  /**
   * False disables the button and adds a line below it that says why; the hours are told as well.
   */
  canBook: boolean;
  onBook: () => void;
}

/** The public page, once its doctor is known. */
export function PublicProfile({ apiUrl, doctor, canBook, onBook }: PublicProfileProps) {
  const { t, language } = useI18n();
  // An empty name is dropped from the title by the filter below, together with its separator.
  const name = doctor.full_name ?? "";
  const specialties = (doctor.specialties ?? []).map((specialty) =>
    translateSpecialty(specialty, language, t),
  );
  // The title takes the first specialty, the description all of them. Called at each render, but
  // its effect depends on the two strings, so equal texts leave the document alone.
  usePageDescription(
    `${[name, specialties[0]].filter(Boolean).join(" · ")} | TELAU`,
    t("pub_meta_desc", { name, specialty: specialties.join(", ") }),
  );
  // One element drawn in two places, in the card and in the bar stuck to the bottom of narrow
  // screens, so a change here reaches both.
  const book = (
    <Button size="lg" icon={CalendarPlus} disabled={!canBook} onClick={onBook}>
      {t("pub_book")}
    </Button>
  );

  return (
    <>
      <main className="mx-auto grid w-full max-w-5xl grid-cols-1 items-start gap-4 px-4 pt-5 sm:px-6 lg:grid-cols-[2fr_3fr] lg:pt-8">
        <PublicDoctorCard doctor={doctor} specialties={specialties}>
          <DoctorFeesPanel apiUrl={apiUrl} doctorId={doctor.id} />
          {book}
          {!canBook && <p className="text-center text-xs text-muted">{t("pub_doctor_cannot_book")}</p>}
        </PublicDoctorCard>
        <div className="flex min-w-0 flex-col gap-4">
          <PublicHours apiUrl={apiUrl} doctor={doctor} canBook={canBook} onBook={onBook} />
          <TitledCard className="text-sm" title={t("detail_reviews_title")}>
            <DoctorReviews apiUrl={apiUrl} initial={doctor.reviews ?? NO_REVIEWS} />
          </TitledCard>
          <PublicPractice doctor={doctor} />
        </div>
      </main>
      <footer className="mt-auto px-4 py-8 text-center text-xs text-muted">{t("pub_footer")}</footer>
      <div className="sticky bottom-0 grid border-t border-line bg-surface p-3 pb-[max(0.75rem,env(safe-area-inset-bottom))] sm:hidden">
        {book}
      </div>
    </>
  );
}
