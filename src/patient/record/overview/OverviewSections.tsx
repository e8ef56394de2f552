/*
 * Puts the parts of a patient's record on one page, or a single part when `tab` names it. The
 * profile comes from the caller and the rest from `useOverview`. Lists travel as `items` with
 * `retry` and are drawn through `Listed`, so that loading, failure and "none" stay apart. The
 * medicines section joins two of them: the plan, and what the profile names beyond it. What is
 * open is kept here, because one open document is shared by two sections and a signal from outside
 * can open the medicines or the readings.
 */
import {
  Activity,
  CalendarDays,
  FileText,
  FlaskConical,
  Pill,
  Stethoscope,
  TriangleAlert,
  UserRound,
} from "lucide-react";
import { useEffect, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { splitItems } from "@/health/freeText";
import type { PatientProfile } from "@/health/patientProfile";
import { unplannedOf } from "@/health/profileValues";
import { Appointments } from "./Appointments";
import type { FullHealthRecord } from "./api";
import { Basics } from "./Basics";
import { DocumentList, type OpenDocument } from "./DocumentList";
import { Example } from "./Example";
import { FactGroups } from "./FactGroups";
import { Listed } from "./Listed";
import { Medicines } from "./Medicines";
import { Readings } from "./Readings";
import { Reports } from "./Reports";
import { Section } from "./Section";
import type { SectionId } from "./sections";
import { summaryCiteTools } from "./summaryCiteTools";
import { useOverview } from "./useOverview";
import { useWording } from "./wording";

/**
 * A request from outside to open a section. `at` tells two requests for the same section apart:
 * without a new value the second one would do nothing.
 */
export interface OpenSignal {
  section: string;
  at: number;
}

export interface OverviewSectionsProps extends BackendAccess {
  /** Until there is one, conditions and allergies wait: they never read as "none". */
  profile?: Partial<PatientProfile>;
  /** Given while the profile could not be read. */
  retryProfile?: () => void;
  /** Each change reads everything again. */
  reloadKey?: number;
  /** Each new one opens the detail of "meds" or the list of "controls". */
  openSignal?: OpenSignal;
  /**
   * Without it the section has no add button; the same goes for `onAddMed`.
   */
  onAddControl?: () => void;
  onAddMed?: () => void;
  /** Everything comes from this record, and nothing is asked. */
  preloaded?: FullHealthRecord;
  /** Only this section shows. */
  tab?: SectionId;
}

/**
 * Whatever is not named in this list ends up in `access`, so a new prop must be named here or it
 * is handed to `useOverview` with the rest.
 */
export function OverviewSections({
  profile,
  retryProfile,
  reloadKey = 0,
  openSignal,
  onAddControl,
  onAddMed,
  preloaded,
  tab,
  ...access
}: OverviewSectionsProps) {
  const { dateOf } = useWording();
  const { medications, readings, documents, appointments, facts, reports, analyses, summary, summarising } =
    useOverview(access, reloadKey, preloaded);
  // One id for reports and analyses together: opening an analysis closes the report that was open.
  const [openId, onOpen] = useState<OpenDocument["openId"]>();
  const [medsOpen, setMedsOpen] = useState(false);
  const [readingsOpen, setReadingsOpen] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `at` asks for the same section again
  useEffect(() => {
    // A signal opens and never closes. Medicines that the patient has closed again stay closed
    // until the next signal.
    if (openSignal?.section === "meds") setMedsOpen(true);
    if (openSignal?.section === "controls") setReadingsOpen(true);
  }, [openSignal?.section, openSignal?.at]);

  // Shaped like the lists of `useOverview`, so that `Listed` can draw it. Without a profile
  // `items` is undefined and not empty: then `Listed` offers the retry if there is one, and
  // otherwise shows that it is waiting.
  const conditions = { items: profile && splitItems(profile.chronic_conditions), retry: retryProfile };
  const allergies = { items: profile && splitItems(profile.allergies), retry: retryProfile };
  // Also true while the plan is loading or has failed, since undefined is not 0. `Listed` can then
  // show that state; only a plan known to be empty gives up its place to the list from the
  // profile.
  const hasPlan = medications.items?.length !== 0;
  // Until the plan has arrived nobody knows what it lacks.
  const unplanned =
    profile && (medications.items || medications.retry) ? unplannedOf(profile, medications.items) : [];
  // Without a profile `unplanned` is an empty array too, which would read as "no medicines". Here
  // that case becomes undefined, so the list waits or offers the retry.
  const unplannedList = { items: profile && unplanned, retry: retryProfile };
  // All five must be there and hold nothing. A list without `items` gives undefined, which is not
  // 0, so the example stays away from a record that is still loading or has failed. Readings and
  // appointments do not count: with only those, the example still shows.
  const isEmpty = [documents, medications, unplannedList, conditions, allergies].every(
    ({ items }) => items?.length === 0,
  );
  // Made once for both places that show text of the summary, the notes on conditions and the
  // reports, so that a mark means the same document in each.
  const cites = summaryCiteTools(summary, documents.items, dateOf);
  // Without a tab every section shows. The example is not asked for here: it belongs to the whole
  // page only.
  const shows = (id: SectionId) => !tab || tab === id;

  return (
    <div className="flex flex-col gap-4">
      {shows("sh-summary") && (
        <Section id="sh-summary" title="sh_basics" icon={UserRound}>
          <Basics profile={profile} />
        </Section>
      )}
      {!tab && isEmpty && <Example />}
      {shows("sh-conditions") && (
        <Section id="sh-conditions" title="sh_conditions" icon={Stethoscope} tone="teal">
          <Listed list={conditions} empty="sh_none">
            {(items) => (
              <FactGroups items={items} facts={facts} notes={summary?.enfermedades} cites={cites} />
            )}
          </Listed>
        </Section>
      )}
      {shows("sh-docs") && (
        <Section id="sh-docs" title="sh_reports" icon={FileText}>
          <Reports
            reports={reports}
            summary={summary}
            summarising={summarising}
            cites={cites}
            openId={openId}
            onOpen={onOpen}
          />
        </Section>
      )}
      {shows("sh-allergies") && (
        <Section id="sh-allergies" title="sh_allergies" icon={TriangleAlert} tone="danger">
          <Listed list={allergies} empty="sh_none">
            {(items) => <FactGroups items={items} facts={facts} />}
          </Listed>
        </Section>
      )}
      {shows("sh-meds") && (
        <Section
          id="sh-meds"
          title="sh_meds"
          icon={Pill}
          tone="success"
          addLabel="sh_add_med"
          onAdd={onAddMed}
        >
          {hasPlan && (
            <Listed list={medications} empty="sh_meds_empty">
              {(items) => (
                <Medicines
                  medications={items}
                  others={unplanned.length}
                  facts={facts}
                  open={medsOpen}
                  onOpen={setMedsOpen}
                />
              )}
            </Listed>
          )}
          {(!hasPlan || unplanned.length > 0 || retryProfile) && (
            <Listed list={unplannedList} empty="sh_meds_empty">
              {(items) => <FactGroups items={items} />}
            </Listed>
          )}
        </Section>
      )}
      {shows("sh-analyses") && (
        <Section id="sh-analyses" title="sh_analyses" icon={FlaskConical} tone="info">
          <DocumentList list={analyses} empty="sh_analyses_empty" openId={openId} onOpen={onOpen} />
        </Section>
      )}
      {shows("sh-controls") && (
        <Section
          id="sh-controls"
          title="sh_controls"
          icon={Activity}
          tone="teal"
          addLabel="sh_add_control"
          onAdd={onAddControl}
        >
          <Listed list={readings} empty="sh_controls_empty">
            {(items) => (
              <Readings readings={items} open={readingsOpen} onOpen={() => setReadingsOpen(true)} />
            )}
          </Listed>
        </Section>
      )}
      {shows("sh-appts") && (
        <Section id="sh-appts" title="sh_appts" icon={CalendarDays}>
          <Listed list={appointments} empty="sh_appts_empty">
            {(items) => <Appointments appointments={items} />}
          </Listed>
        </Section>
      )}
    </div>
  );
}
