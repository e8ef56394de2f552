import { useEffect, useEffectEvent, useState } from "react";
import type { BackendAccess } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import type { MapPosition } from "@/ui/map/MapView";
import { NO_PLACE, type PlaceForm, placeOf } from "../places/placeForm";
import { useLocator } from "../places/useLocator";
import type { SpecialistFilters } from "../specialistFilters";
import { type DoctorSearch, type FoundDoctors, runDoctorSearch } from "./api";
import { targetAfter, WHOLE_COUNTRY } from "./results";

const START_UP_LIMIT_MS = 8000;

export type DoctorSearchState = ReturnType<typeof useDoctorSearch>;

/** The form of the specialist search with its latest answer. It searches once by itself, on opening. */
export function useDoctorSearch(access: BackendAccess, preset: SpecialistFilters = {}) {
  const { t } = useI18n();
  const [specialties, setSpecialties] = useState(preset.specialty ? [preset.specialty] : []);
  const [form, setForm] = useState<PlaceForm>({ ...NO_PLACE, locality: preset.city ?? "" });
  const [position, setPosition] = useState<MapPosition>();
  const [positionError, setPositionError] = useState<TextKey>();
  const [found, setFound] = useState<FoundDoctors>();
  const [target, setTarget] = useState(WHOLE_COUNTRY);
  const [byButton, setByButton] = useState(false);

  const request = useAction(access, runDoctorSearch, {
    failure: {
      otherwise: "esp_error_search",
      unreachable: "esp_error_connect",
      statuses: { 200: "esp_error_connect" },
    },
    inline: true,
    repeat: "replace",
    onDone: (answer, asked) => {
      setFound(answer);
      setTarget((before) => targetAfter(before, answer, asked));
    },
  });

  const locator = useLocator({
    onFound: (here, { unasked }) => {
      // What was typed meanwhile must not read as the place of this search.
      if (!unasked) setForm(NO_PLACE);
      setPosition(here);
      setTarget({ center: here, zoom: 12 });
      // It may replace a search that was pressed for.
      send({ specialties, position: here }, !unasked || (request.busy && byButton));
    },
    onFailed: (why, { unasked }) => {
      if (!unasked) setPositionError(why === "unsupported" ? "esp_geo_unsupported" : "esp_geo_failed");
      else if (!found && !request.busy) send({ specialties });
    },
  });

  function send(asked: DoctorSearch, pressed = false) {
    setByButton(pressed);
    setPositionError(undefined);
    void request.run(asked);
  }

  function searchFromForm(wanted = specialties, pressed = false) {
    const place = placeOf(form);
    setSpecialties(wanted);
    // Without a place, a position that is still awaited searches once more when it comes.
    if (place) {
      locator.giveUp();
      setPosition(undefined);
    }
    send({ specialties: wanted, ...(place ?? { position }) }, pressed);
  }

  function searchNearMe() {
    setForm(NO_PLACE);
    void locator.locate();
  }

  const start = useEffectEvent(() =>
    preset.city ? searchFromForm() : locator.locate({ unasked: true, timeout: START_UP_LIMIT_MS }),
  );
  useEffect(() => void start(), []);

  return {
    specialties,
    form,
    setForm,
    position,
    found,
    target,
    searching: request.busy,
    /** "Search" or "near me" was pressed. */
    byButton,
    error: positionError ? t(positionError) : request.error,
    searchFromForm,
    searchNearMe,
  };
}
