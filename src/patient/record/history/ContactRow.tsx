import { Phone } from "lucide-react";
import { mainPhoneOf, readableContact } from "@/health/emergencyContact";
import { orUnspecified } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";

interface ContactRowProps {
  contact: string;
  /** The telephone shows, without a link, also when there is nobody to call. */
  alwaysPhone?: boolean;
}

const round = "flex size-13 shrink-0 items-center justify-center rounded-full";

export function ContactRow({ contact, alwaysPhone }: ContactRowProps) {
  const { t } = useI18n();
  const phone = mainPhoneOf(contact);
  const call = t("detail_action_call");

  return (
    <div className="flex items-center gap-3">
      <div className="min-w-0 flex-1 wrap-break-word">
        <p className="text-sm font-semibold text-muted">{t("emergency_contact")}</p>
        <bdi className="text-lg font-bold">{readableContact(orUnspecified(contact, t))}</bdi>
      </div>
      {phone && (
        <a
          href={`tel:${phone}`}
          title={call}
          aria-label={call}
          className={`${round} bg-success text-white shadow-sm`}
        >
          <Phone size={22} aria-hidden />
        </a>
      )}
      {!phone && alwaysPhone && (
        <span className={`${round} bg-sunken text-faint`}>
          <Phone size={22} aria-hidden />
        </span>
      )}
    </div>
  );
}
