import { formatDocDate } from "@/core/dates";
import type { BackendAccess } from "@/core/request";
import { listDocuments, listsOf, type PatientDocument, readAnalysis } from "@/health/documents";
import { dotted } from "@/health/freeText";
import { valueText } from "@/health/labValues";
import { getMedicationPlan, type Medication, scheduleText } from "@/health/medications";
import { getReadings, type HealthReading } from "@/health/readings";
import { backendKey, type TextKey } from "@/i18n/lookup";
import type { I18n } from "@/i18n/useI18n";
import { plainWords } from "@/ui/text/figureMarks";
import { escapeHtml, writtenHtml } from "@/ui/text/printPdf";

const MOST_DOCUMENTS = 8;

export interface PassportRecords {
  /** Absent when the plan could not be read. */
  meds?: Medication[];
  readings: HealthReading[];
  docs: PatientDocument[];
}

export type Words = Pick<I18n, "t" | "locale">;

/** Never fails: in an emergency a passport without a section is better than none. */
export async function loadPassportRecords(access: BackendAccess): Promise<PassportRecords> {
  const absent = () => undefined;
  const [plan, readings, docs] = await Promise.all([
    getMedicationPlan(access).catch(absent),
    getReadings(access, 90).catch(absent),
    listDocuments(access).catch(absent),
  ]);
  return { meds: plan?.reminders, readings: readings?.items ?? [], docs: docs ?? [] };
}

export const printedSection = (colour: string, heading: string, html: string) =>
  `<section class="tl-sec ${colour}"><h3>${escapeHtml(heading)}</h3>${html}</section>`;

function table(heads: TextKey[], rows: string[][], { t }: Words): string {
  const head = heads.map((key) => `<th>${escapeHtml(t(key))}</th>`).join("");
  const body = rows.map((cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join("")}</tr>`).join("");
  return `<table class="tl-table"><thead><tr>${head}</tr></thead><tbody>${body}</tbody></table>`;
}

function medicationSection(meds: Medication[], words: Words): string {
  const rows = meds.map((medication) => [
    `<b>${writtenHtml(medication.medication_name)}</b>`,
    writtenHtml(medication.dosage),
    writtenHtml(scheduleText(medication, words.t)),
  ]);
  const html = table(
    ["medicalhistory_pdf_med", "medicalhistory_pdf_dose", "medicalhistory_pdf_when"],
    rows,
    words,
  );
  return printedSection("violet", words.t("medicalhistory_pdf_meds"), html);
}

/** Of readings of one kind, newest first. */
export function averageOf(readings: readonly HealthReading[]): string {
  const { kind, unit = "" } = readings[0]!;
  const mean = (value: "value1" | "value2") => {
    // A value that is missing is no zero: it would make the pressure look lower than it is.
    const given = readings.map((one) => Number(one[value])).filter(Boolean);
    return given.reduce((sum, one) => sum + one, 0) / (given.length || 1);
  };
  if (kind === "weight") return `${mean("value1").toFixed(1)} ${unit}`.trim();
  const lower = kind === "blood_pressure" && mean("value2") ? `/${Math.round(mean("value2"))}` : "";
  return `${Math.round(mean("value1"))}${lower} ${unit}`.trim();
}

function readingSection(readings: HealthReading[], words: Words): string {
  const { t, locale } = words;
  const rows = (["blood_pressure", "glucose", "weight"] as const).flatMap((kind) => {
    const ofKind = readings.filter((reading) => reading.kind === kind);
    const [latest] = ofKind;
    if (!latest) return [];
    const date = formatDocDate(latest.measured_at, locale);
    return [
      [
        `<b>${escapeHtml(t(`medicalhistory_pdf_kind_${kind}`))}</b>`,
        `${writtenHtml(latest.display)} <span class="tl-muted">${date && `(${escapeHtml(date)})`}</span>`,
        writtenHtml(averageOf(ofKind)),
        String(ofKind.length),
      ],
    ];
  });
  const html = table(
    [
      "medicalhistory_pdf_control",
      "medicalhistory_pdf_last",
      "medicalhistory_pdf_avg",
      "medicalhistory_pdf_count",
    ],
    rows,
    words,
  );
  const hint = `<p class="tl-muted">${escapeHtml(t("medicalhistory_pdf_readings_hint"))}</p>`;
  return printedSection("green", t("medicalhistory_pdf_readings"), html + hint);
}

/** A summary is Markdown: its stars would be printed, and its empty lines would fill the page. */
const plainSummary = (summary: string) => plainWords(summary).replace(/\n\s*\n/g, "\n");

function documentBlock(document: PatientDocument, { t, locale }: Words): string {
  const analysis = readAnalysis(document) ?? {};
  const { biomarcadores, medicamentos } = listsOf(analysis);
  const category = document.category && t(backendKey(`medicalhistory_pdf_cat_${document.category}`), "");
  const outOfRange = biomarcadores
    .filter(({ estado }) => estado === "elevado" || estado === "bajo" || estado === "alto")
    .map((value) => `${value.parametro ?? ""}: ${valueText(value)}`.trim());
  const named = medicamentos.filter((medication) => typeof medication === "string");
  const listed = (look: string, label: TextKey, items: string[]) =>
    items.length > 0
      ? `<p class="${look}"><b>${escapeHtml(t(label))}</b> ${writtenHtml(dotted(...items))}</p>`
      : "";

  return `<div class="tl-doc">
    <div class="top">
      <b>${writtenHtml(document.filename)}</b>
      <span class="tag">${escapeHtml(dotted(category, formatDocDate(document.created_at, locale)))}</span>
    </div>
    ${analysis.resumen ? `<p class="summary" dir="auto">${escapeHtml(plainSummary(String(analysis.resumen)))}</p>` : ""}
    ${listed("warn", "medicalhistory_pdf_out_of_range", outOfRange)}
    ${listed("", "medicalhistory_pdf_doc_meds", named)}
  </div>`;
}

/** The part of the printed passport that comes from the record; "" when the record is empty. */
export function passportRecordSections({ meds = [], readings, docs }: PassportRecords, words: Words): string {
  const documents = docs.slice(0, MOST_DOCUMENTS).map((document) => documentBlock(document, words));
  return [
    meds.length > 0 ? medicationSection(meds, words) : "",
    readings.length > 0 ? readingSection(readings, words) : "",
    docs.length > 0 ? printedSection("orange", words.t("medicalhistory_pdf_docs"), documents.join("")) : "",
  ].join("");
}
