import { Globe, MapPin, Phone } from "lucide-react";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { Fact } from "../frame/Fact";
import { PhoneLink } from "../frame/PhoneLink";
import type { DoctorSearchResult } from "./api";

const hostOf = (website: string) => website.replace(/^https?:\/\/(www\.)?/, "").split("/")[0];

/** Where a result is and how it is reached. */
export function ResultContact({ result }: { result: DoctorSearchResult }) {
  const { phone_number: phone, website_url: website } = result;
  return (
    <>
      <Fact icon={MapPin}>{result.formatted_address}</Fact>
      <Fact icon={Phone}>{phone && <PhoneLink number={phone} />}</Fact>
      <Fact icon={Globe}>{website && <ExternalLink href={website}>{hostOf(website)}</ExternalLink>}</Fact>
    </>
  );
}
