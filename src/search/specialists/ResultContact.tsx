/*
 * Lists a result's address, phone number and website, passing an empty line on to `IconLine` where
 * one is missing.
 */
import { Globe, MapPin, Phone } from "lucide-react";
import { IconLine } from "@/ui/IconLine";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { PhoneLink } from "../frame/PhoneLink";
import type { DoctorSearchResult } from "./api";

const hostOf = (website: string) => website.replace(/^https?:\/\/(www\.)?/, "").split("/")[0];

/** Where a result is and how it is reached. */
export function ResultContact({ result }: { result: DoctorSearchResult }) {
  const { phone_number: phone, website_url: website } = result;
  return (
    <>
      <IconLine icon={MapPin}>{result.formatted_address}</IconLine>
      <IconLine icon={Phone}>{phone && <PhoneLink number={phone} />}</IconLine>
      <IconLine icon={Globe}>
        {website && <ExternalLink href={website}>{hostOf(website)}</ExternalLink>}
      </IconLine>
    </>
  );
}
