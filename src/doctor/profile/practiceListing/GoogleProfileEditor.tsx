import { MapPin } from "lucide-react";
import { type ComponentProps, useState } from "react";
import type { BackendAccess } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { WEEKDAY_KEYS } from "@/listing/openingHours";
import { useAction } from "@/session/useAction";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { TextField } from "@/ui/fields/TextField";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { PracticeListing } from "../practice";
import { lookupMapsLink } from "./api";
import { withFoundPlace } from "./foundPlace";
import { LinkLookup } from "./LinkLookup";

interface GoogleProfileEditorProps {
  apiUrl: string;
  authHeaders?: BackendAccess["authHeaders"];
  data: PracticeListing;
  onChange: (listing: PracticeListing) => void;
  /** Looks the link up without a session. */
  publicPreview?: boolean;
}

type TextName = Exclude<keyof PracticeListing, "latitude" | "longitude" | "opening_hours" | "last_synced_at">;

/** The practice's place on the map, read from its link and completed by hand. The owner keeps the record. */
export function GoogleProfileEditor(props: GoogleProfileEditorProps) {
  const { apiUrl, authHeaders = {}, data, onChange, publicPreview = false } = props;
  const { t, language } = useI18n();
  const [outcome, setOutcome] = useState<"found" | "no link">();
  const lookup = useAction({ apiUrl, authHeaders }, lookupMapsLink, {
    failure: "gprof_error",
    inline: true,
    onDone: (found, { url }) => {
      onChange(withFoundPlace(data, found, url));
      setOutcome("found");
    },
  });

  function lookUp() {
    if (lookup.busy) return;
    const url = data.google_maps_url.trim();
    setOutcome(url ? undefined : "no link");
    if (url) void lookup.run({ url, lang: language, publicPreview });
  }

  const field = (name: TextName, label: TextKey, input: Partial<ComponentProps<typeof TextField>>) => (
    <TextField
      label={t(label)}
      value={data[name]}
      onChange={(text) => onChange({ ...data, [name]: text })}
      {...input}
    />
  );
  const { latitude, longitude, opening_hours: hours } = data;

  return (
    <>
      <LinkLookup
        label={t("gpe_link_label")}
        hint={t("gpe_link_hint")}
        link={data.google_maps_url}
        onLinkChange={(google_maps_url) => onChange({ ...data, google_maps_url })}
        action={t(lookup.busy ? "gpe_searching" : "gpe_search")}
        busy={lookup.busy}
        onLookUp={lookUp}
        found={outcome === "found" ? t("gpe_found") : undefined}
        error={outcome === "no link" ? t("gpe_need_link") : lookup.error}
      />

      <TitledCard
        title={t("gpe_data_title")}
        end={
          /^https?:\/\/./i.test(data.google_maps_url) && (
            <ExternalLink href={data.google_maps_url}>{t("gpe_open_maps")}</ExternalLink>
          )
        }
      >
        <div className={fieldGrid}>
          {field("business_name", "gpe_business_name", { placeholder: t("gpe_business_name_ph") })}
          {field("category", "gpe_category", { placeholder: t("gpe_category_ph") })}
          {field("formatted_address", "gpe_address", {
            placeholder: t("gpe_address_ph"),
            icon: MapPin,
            className: "col-span-full",
            hint: latitude !== null && longitude !== null && (
              <>
                {t("gpe_coords")}:{" "}
                <span dir="ltr">{[latitude, longitude].map((n) => Number(n).toFixed(5)).join(", ")}</span>
              </>
            ),
          })}
          {field("phone_number", "gpe_phone", { type: "tel", dir: "ltr", placeholder: "+34 910 000 000" })}
          {field("website_url", "gpe_website", { type: "url", dir: "ltr", placeholder: "https://…" })}
          {field("booking_url", "gpe_booking", {
            type: "url",
            dir: "ltr",
            placeholder: t("gpe_booking_ph"),
            className: "col-span-full",
          })}
        </div>
      </TitledCard>

      <TitledCard title={t("gpe_hours")} subtitle={t("gpe_hours_hint")}>
        <div className="grid grid-cols-[repeat(auto-fill,minmax(8.75rem,1fr))] gap-3">
          {WEEKDAY_KEYS.map((day) => (
            <TextField
              key={day}
              label={t(`gpe_day_${day}`)}
              dir="auto"
              placeholder={day === "sunday" ? t("gpe_closed") : "09:00 - 18:00"}
              value={hours[day] ?? ""}
              onChange={(text) => onChange({ ...data, opening_hours: { ...hours, [day]: text } })}
            />
          ))}
        </div>
      </TitledCard>
    </>
  );
}
