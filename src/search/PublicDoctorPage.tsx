import { UserRoundSearch } from "lucide-react";
import { Link } from "react-router";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { buttonLook } from "@/ui/Button";
import { LanguageSelector } from "@/ui/display/LanguageSelector";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { SafeImage } from "@/ui/SafeImage";
import { getPublicDoctor, type PublicDoctorListing } from "./doctor/api";
import { PublicProfile } from "./doctor/PublicProfile";

interface PublicDoctorPageProps {
  apiUrl: string;
  slug: string;
  /** The role of whoever is signed in. */
  viewMode?: string;
  onBook: (doctor: PublicDoctorListing) => void;
}

/** The page that a doctor shares as their booking link. Anybody may open it. */
export function PublicDoctorPage({ apiUrl, slug, viewMode, onBook }: PublicDoctorPageProps) {
  const { t } = useI18n();
  const listing = useLoad({ apiUrl, authHeaders: {} }, getPublicDoctor, slug);
  const doctor = shownOf(listing);

  return (
    <div className="flex min-h-dvh flex-col">
      <header className="border-b border-line bg-surface pt-[env(safe-area-inset-top)]">
        <div className="mx-auto flex h-16 max-w-5xl items-center justify-between gap-3 px-4 sm:px-6">
          <Link to="/" className="rounded-sm">
            <SafeImage
              sources={["/images/telau-logo.png", "/logo.webp"]}
              alt="TELAU"
              fallback="TELAU"
              className="h-9 w-auto"
            />
          </Link>
          <LanguageSelector variant="pill" />
        </div>
      </header>
      {doctor ? (
        <PublicProfile
          apiUrl={apiUrl}
          doctor={doctor}
          canBook={viewMode !== "doctor"}
          onBook={() => onBook(doctor)}
        />
      ) : (
        <main className="my-auto pb-16">
          {listing.status === "loading" ? (
            <LoadingState />
          ) : listing.status === "failed" && !listing.missing ? (
            <LoadFailed onRetry={listing.reload} />
          ) : (
            <EmptyState
              icon={UserRoundSearch}
              title={t("pub_not_found")}
              titleAs="h1"
              text={t("pub_not_found_hint")}
              action={
                <Link to="/login" className={buttonLook("primary", "md")}>
                  {t("pub_open_telau")}
                </Link>
              }
            />
          )}
        </main>
      )}
    </div>
  );
}
