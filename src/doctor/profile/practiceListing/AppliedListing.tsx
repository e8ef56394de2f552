import { CircleCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { PracticeListing } from "../practice";

/** Tells under a sign-up's link field which listing will be stored with the account. */
export function AppliedListing({ listing }: { listing?: PracticeListing }) {
  const { t } = useI18n();
  if (!listing?.business_name) return null;
  return (
    <p role="status" className="flex gap-2 text-xs text-success">
      <CircleCheck size={16} aria-hidden className="mt-px shrink-0" />
      <span className="min-w-0 wrap-anywhere">
        {t("gpe_applied")}: <strong>{listing.business_name}</strong>
      </span>
    </p>
  );
}
