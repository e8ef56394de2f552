import { Stethoscope } from "lucide-react";
import { useCallback, useMemo, useState } from "react";
import { Link } from "react-router";
import { API_BASE } from "@/core/backend";
import { notify } from "@/core/notify";
import type { PatientBarProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { FormError } from "@/ui/fields/FormError";
import { Notice } from "@/ui/Notice";
import { Screen } from "@/ui/Screen";
import { copyText } from "@/ui/text/copyText";
import type { Centre } from "./centres/api";
import { CenterDetailModal } from "./centres/CenterDetailModal";
import { CentreList } from "./centres/CentreList";
import { CentreSearchForm } from "./centres/CentreSearchForm";
import { CentresMapPanel } from "./centres/CentresMapPanel";
import { type CentreTab, nearestFirst, placesOfTab } from "./centres/centres";
import { LocationConsentOverlay } from "./centres/LocationConsentOverlay";
import { useCentreSearch } from "./centres/useCentreSearch";
import { PatientFrame } from "./frame/PatientFrame";
import { ResultFilters } from "./places/ResultFilters";
import { useResultsInView } from "./places/useResultsInView";

interface EspecialistasPresencialSearchProps extends PatientBarProps {
  apiUrl?: string;
  onBack: () => void;
}

const TABS = [
  ["all", "ss_tab_all"],
  ["external", "ss_tab_external"],
  ["pharmacies", "ss_tab_pharmacies"],
] as const;

/** Hospitals, clinics and pharmacies around a place, nearest first, beside their map. */
export function EspecialistasPresencialSearch({
  apiUrl = API_BASE,
  onBack,
  ...bar
}: EspecialistasPresencialSearchProps) {
  const { t } = useI18n();
  const search = useCentreSearch(apiUrl);
  const results = useResultsInView(search);
  const [tab, setTab] = useState<CentreTab>("all");
  const [name, setName] = useState("");
  const [detail, setDetail] = useState<Centre>();

  const { found } = search;
  const bySpecialty = search.specialtyIds.length > 0;
  const places = useMemo(
    () => nearestFirst(placesOfTab(found, tab, bySpecialty), name),
    [found, tab, bySpecialty, name],
  );
  const tabs = TABS.map(([value, label]) => ({
    value,
    label: t(label),
    count: placesOfTab(found, value, bySpecialty).length,
  })).filter(({ value, count }) => value !== "pharmacies" || count > 0);

  const copyAddress = useCallback(
    async (address: string) => {
      if (await copyText(address)) notify(t("presencial_address_copied"), "success");
    },
    [t],
  );

  return (
    <PatientFrame bar={bar}>
      <Screen title={t("ss_title")} subtitle={t("ss_subtitle")} maxWidth="7xl" onBack={onBack}>
        <CentreSearchForm search={search} />
        <FormError text={search.error} />
        {search.positionMessage && <Notice tone="warning">{t(search.positionMessage)}</Notice>}
        {found && !search.searching && (
          <Notice icon={Stethoscope}>
            {t("centers_need_specialist")}{" "}
            <Link
              to="/paciente/especialistas/video"
              className="font-bold text-brand underline underline-offset-2"
            >
              {t("centers_go_specialists")}
            </Link>
          </Notice>
        )}
        <ResultFilters
          label={t("ss_title")}
          tabs={tabs}
          tab={tab}
          onTab={setTab}
          nameLabel={t("ss_name_filter")}
          name={name}
          onName={setName}
        />
        <div
          ref={results}
          className="grid scroll-my-28 grid-cols-1 items-start gap-4 lg:grid-cols-[7fr_5fr] lg:*:min-w-0"
        >
          <CentreList search={search} places={places} onDetail={setDetail} />
          <CentresMapPanel search={search} places={places} onDetail={setDetail} onCopy={copyAddress} />
        </div>
      </Screen>
      {search.prompting && <LocationConsentOverlay />}
      <CenterDetailModal place={detail} onClose={() => setDetail(undefined)} />
    </PatientFrame>
  );
}
