import { MapPin, Plus, Save } from "lucide-react";
import { useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { Button, type ButtonSize } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { allReadable } from "@/ui/fields/allReadable";
import { askToLeave } from "@/ui/layers/leaveGuards";
import { TitledCard } from "@/ui/TitledCard";
import { listExternalListings } from "./external/api";
import { Banner } from "./external/Banner";
import { ExtractionCard } from "./external/ExtractionCard";
import { HoursCard } from "./external/HoursCard";
import { InformationCard } from "./external/InformationCard";
import { ListingPhotoSlot } from "./external/ListingPhotoSlot";
import { LoadedListings } from "./external/LoadedListings";
import { SLOTS } from "./external/listing";
import { MapCard } from "./external/MapCard";
import { useListingEditor } from "./external/useListingEditor";
import { OfficePage } from "./frame/OfficePage";

type CargarMedicosProps = BackendAccess;

/** Doctors and centres without an account, loaded from the map so that patients find them too. */
export function CargarMedicos(access: CargarMedicosProps) {
  const { t } = useI18n();
  const information = useRef<HTMLElement>(null);
  const [filter, setFilter] = useState("");
  // The filter is no subject: while the next letter's answer is awaited, the last list stays.
  const list = useLoad(access, (access) => listExternalListings(access, filter));
  const editor = useListingEditor(access, list.reload);
  const { draft } = editor;
  const editing = draft.id !== undefined;

  function save() {
    if (allReadable(information.current)) editor.save();
  }

  const saveButton = (size: ButtonSize) => (
    <Button size={size} icon={Save} loading={editor.saving} disabled={editor.busy} onClick={save}>
      {t(editor.saving ? "cm_saving" : editing ? "cm_update" : "cm_save")}
    </Button>
  );

  return (
    <OfficePage
      title={t("cm_title")}
      subtitle={t("cm_subtitle")}
      actions={
        <>
          {editing && (
            <Button
              variant="secondary"
              size="sm"
              icon={Plus}
              disabled={editor.saving}
              onClick={() => askToLeave(() => editor.open())}
            >
              {t("cm_new")}
            </Button>
          )}
          <ButtonLink size="sm" icon={MapPin} href={draft.form.google_maps_url}>
            {t("cm_view_maps")}
          </ButtonLink>
          {saveButton("sm")}
        </>
      }
    >
      <div className="-mt-3 flex flex-wrap gap-2">
        <Badge tone="teal">{t("cm_badge_external")}</Badge>
        {editing && (
          <Badge tone="warning" dot="pulsing">
            {t("cm_edit_mode")}
          </Badge>
        )}
      </div>
      <Banner tone="danger" title={t("cm_problem")} text={editor.error} onClose={editor.closeError} />
      <Banner tone="success" title={t("cm_done")} text={editor.notice} onClose={editor.closeNotice} />

      <ExtractionCard editor={editor} />
      <TitledCard title={t("cm_photos_title")} subtitle={t("cm_photos_hint")}>
        <ul className="grid grid-cols-1 gap-4 lg:grid-cols-3">
          {SLOTS.map((slot) => (
            <ListingPhotoSlot key={slot} slot={slot} editor={editor} />
          ))}
        </ul>
      </TitledCard>
      <InformationCard
        key={editor.opening}
        ref={information}
        apiUrl={access.apiUrl}
        form={draft.form}
        onChange={editor.setFields}
      />
      <div className="grid grid-cols-1 gap-4 xl:grid-cols-2">
        <HoursCard
          hours={draft.form.opening_hours}
          onChange={(opening_hours) => editor.setFields({ opening_hours })}
        />
        <MapCard key={editor.opening} form={draft.form} onChange={editor.setFields} />
      </div>
      <div className="flex flex-col-reverse justify-end gap-3 sm:flex-row">
        {editing && (
          <Button variant="secondary" size="lg" disabled={editor.saving} onClick={() => editor.open()}>
            {t("cm_cancel_edit")}
          </Button>
        )}
        {saveButton("lg")}
      </div>

      <LoadedListings
        list={list}
        filter={filter}
        onFilter={(text) => {
          setFilter(text);
          list.reload();
        }}
        editor={editor}
      />
    </OfficePage>
  );
}
