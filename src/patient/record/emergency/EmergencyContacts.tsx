import { MessageCircle, Phone } from "lucide-react";
import { HOSTS } from "@/core/settings";
import { contactsIn, phoneIn, readableContact } from "@/health/emergencyContact";
import { useI18n } from "@/i18n/useI18n";
import { ButtonLink } from "@/ui/ButtonLink";
import type { PublicEmergencyRecord } from "../passport/api";

export function EmergencyContacts({ record }: { record: PublicEmergencyRecord }) {
  const { t } = useI18n();
  const contacts = contactsIn(record.emergency_contact);
  if (contacts.length === 0) return <p className="text-sm text-muted">{t("not_specified")}</p>;

  const warning = encodeURIComponent(t("emergencypassportv_wa_alert", { name: record.full_name }));
  return (
    <ul className="space-y-3">
      {contacts.map((contact, place) => {
        const phone = phoneIn(contact);
        return (
          <li key={place} className="flex flex-wrap items-center gap-2">
            <p className="min-w-0 flex-[99_1_14rem] font-bold wrap-break-word">
              <bdi>{readableContact(contact)}</bdi>
            </p>
            {phone && (
              <div className="flex grow flex-wrap gap-2 *:grow print:hidden">
                <ButtonLink variant="success" icon={Phone} href={`tel:${phone}`}>
                  {t("detail_action_call")}
                </ButtonLink>
                <ButtonLink
                  variant="secondary"
                  icon={MessageCircle}
                  href={`${HOSTS.messaging}/${phone.replace("+", "")}?text=${warning}`}
                >
                  WhatsApp
                </ButtonLink>
              </div>
            )}
          </li>
        );
      })}
    </ul>
  );
}
