/*
 * Holds the state of the centres search and joins three asynchronous parts: the specialties
 * catalog, the browser's position and the search request. On mount it tries to locate the patient,
 * and a position that is found starts a search by itself. All searches go through send, whose
 * answer sets both the found places and the map's focus.
 */
import { useEffect, useEffectEvent, useState } from "react";
import type { RecordId } from "@/core/ids";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { listSpecialties } from "@/listing/specialties";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import type { MapPosition } from "@/ui/map/MapView";
import { NO_PLACE, placeOf } from "../places/placeForm";
import { useLocator } from "../places/useLocator";
import { type CentreSearch, type FoundCentres, searchPlaces } from "./api";
import { selectedLabels, specialtyOptions } from "./specialtyOptions";

export const RADIUS_OPTIONS_KM = [5, 10, 15, 25, 50];

/**
 * The timeout is in milliseconds, so ten seconds.
 */
const EXACT_POSITION = { enableHighAccuracy: true, timeout: 10_000 };

interface MapFocus {
  /** Of the place that was pressed in the list. */
  key?: string;
  center: MapPosition;
  zoom: number;
}

export type CentreSearchState = ReturnType<typeof useCentreSearch>;

/**
 * A search by province gets the widest view whatever its radius. Otherwise 15 km still gives 13,
 * and 25 km gives 11.
 */
const zoomFor = ({ place, radius }: CentreSearch) => (place.province ? 9 : radius > 15 ? 11 : 13);

/** The form of the centres search with its latest answer. All of it is public: no token is sent. */
export function useCentreSearch(apiUrl: string) {
  const { t, language } = useI18n();
  const access = { apiUrl, authHeaders: {} };
  const catalog = useLoad(access, listSpecialties);
  const options = specialtyOptions(shownOf(catalog) ?? [], language, t);
  const [specialtyIds, setSpecialtyIds] = useState<RecordId[]>([]);
  const [form, setForm] = useState(NO_PLACE);
  const [radius, setRadius] = useState(15);
  const [position, setPosition] = useState<MapPosition>();
  const [positionMessage, setPositionMessage] = useState<TextKey>();
  const [found, setFound] = useState<FoundCentres>();
  const [focus, setFocus] = useState<MapFocus>();
  const [byButton, setByButton] = useState(false);

  const request = useAction(access, searchPlaces, {
    failure: "presencial_error",
    inline: true,
    repeat: "replace",
    // "asked" is the search as it was sent, so the zoom fits its radius even if the form has
    // changed since.
    onDone: (answer, asked) => {
      setFound(answer);
      setFocus({ center: answer.center, zoom: zoomFor(asked) });
    },
  });

  const locator = useLocator({
    onFound: (here, { unasked }) => {
      // What was typed meanwhile must not read as the place of this search.
      if (!unasked) setForm(NO_PLACE);
      setPosition(here);
      send({ lat: here[0], lng: here[1] }, !unasked);
    },
    onFailed: (why) => {
      // "not allowed yet" stays silent, so no error text appears for it.
      if (why !== "not allowed yet")
        setPositionMessage(why === "failed" ? "ss_locate_denied" : "presencial_no_geo");
    },
  });

  function send(place: CentreSearch["place"], pressed: boolean) {
    // Gives up any pending locating, so that a late position does not start another search over
    // this one.
    locator.giveUp();
    setByButton(pressed);
    setPositionMessage(undefined);
    void request.run({
      radius,
      language,
      specialtyIds,
      specialtyNames: selectedLabels(options, specialtyIds),
      place,
    });
  }

  function locateMe() {
    setPositionMessage(undefined);
    void locator.locate(EXACT_POSITION);
  }

  function runSearch(pressed = false) {
    // A typed place wins over the known position. With neither, the browser is located first and
    // onFound then sends the search.
    const place = placeOf(form) ?? (position && { lat: position[0], lng: position[1] });
    if (place) send(place, pressed);
    else locateMe();
  }

  function searchNearMe() {
    // Cleared at once, so a typed place does not stay beside a search around the patient.
    setForm(NO_PLACE);
    locateMe();
  }

  // An effect event sees the latest values without being a dependency, so the effect can run on
  // mount only.
  const start = useEffectEvent(() => locator.locate({ ...EXACT_POSITION, unasked: true }));
  useEffect(() => void start(), []);

  return {
    options,
    specialtyIds,
    setSpecialtyIds,
    form,
    setForm,
    radius,
    setRadius,
    position,
    positionMessage,
    locating: locator.locating,
    prompting: locator.prompting,
    searching: request.busy,
    error: request.error,
    found,
    /** "Search" or "near me" was pressed. */
    byButton,
    focus,
    setFocus,
    runSearch,
    searchNearMe,
  };
}
