import { Clock, Globe, Phone } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { openingHoursLines } from "@/listing/openingHours";
import { IconLine } from "@/ui/IconLine";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { PhoneLink } from "../frame/PhoneLink";
import { displayUrl, ensureScheme } from "../places/addresses";
import { OpeningHoursLines } from "../places/OpeningHoursLines";
import type { Centre } from "./api";
import { firstListValue, phoneOf } from "./centres";

interface CentreContactProps {
  place: Centre;
  withHours?: boolean;
}

/** A line each for telephone, website and hours, as far as they are known. */
export function CentreContact({ place, withHours = false }: CentreContactProps) {
  const { t, locale } = useI18n();
  const [phone, website] = [phoneOf(place), firstListValue(place.website)];
  const hours = withHours ? openingHoursLines(place.opening_hours, locale) : [];
  return (
    <>
      <IconLine icon={Phone}>{phone && <PhoneLink number={phone} title={t("presencial_call")} />}</IconLine>
      <IconLine icon={Globe}>
        {website && (
          <ExternalLink
            href={ensureScheme(website)}
            title={t("presencial_website")}
            dir="ltr"
            className="inline-block min-h-6"
          >
            {displayUrl(website)}
          </ExternalLink>
        )}
      </IconLine>
      <IconLine icon={Clock}>
        {hours.length > 0 && <OpeningHoursLines lines={hours} title={t("presencial_hours")} />}
      </IconLine>
    </>
  );
}
