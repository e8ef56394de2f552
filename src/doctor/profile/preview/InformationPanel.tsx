/*
 * Lays out the informative part of the previewed profile: description, files, professional facts
 * and studies. All values come from one `ShownProfile`, which already carries fallback words for a
 * missing description or specialty, so this code deals only with the parts that can still be
 * empty. Apart from two translated texts for the map link, the wording is fixed Spanish, as the
 * patient's page would show it.
 */
import { FileText } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Facts } from "@/ui/Facts";
import { fieldGrid } from "@/ui/fields/fieldGrid";
import { SafeImage } from "@/ui/SafeImage";
import { TitledCard } from "@/ui/TitledCard";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { type ShownProfile, studyPeriod } from "./shownProfile";

export function InformationPanel({ doctor }: { doctor: ShownProfile }) {
  const { t } = useI18n();
  // `files` holds all media of the profile, the portrait included, so the badge counts that too.
  // `mapLink` is undefined unless the stored link starts with http or https, and then no link is
  // drawn.
  const { files, college, registration, mapLink, educations } = doctor;
  // Empty parts are treated differently: no files leaves the card with a sentence in it, while no
  // studies removes the whole card. Files are keyed by their place, since `ShownProfile` gives
  // them no id, and one whose address is undefined still gets its figure and caption. College and
  // number are joined only where present: "Madrid" and "123" give "Madrid · Nº Col: 123", the
  // number alone gives "Nº Col: 123", and neither gives an empty text.
  return (
    <>
      <TitledCard title="Sobre mí">
        <p className="text-sm wrap-anywhere whitespace-pre-line">{doctor.about}</p>
      </TitledCard>

      <TitledCard title="Archivos e instalaciones" end={<Badge>{files.length} archivos</Badge>}>
        {files.length === 0 && (
          <p className="text-sm text-muted">
            El médico no ha cargado archivos multimedia adicionales todavía.
          </p>
        )}
        <div className="grid grid-cols-2 gap-3 empty:hidden sm:grid-cols-3">
          {files.map(({ address, caption }, place) => (
            <figure key={place} className="text-xs text-muted">
              <div className="mb-1 flex aspect-4/3 items-center justify-center overflow-hidden rounded-lg bg-sunken">
                <SafeImage
                  sources={[address]}
                  alt={`Multimedia ${place + 1}`}
                  className="size-full object-cover"
                  fallback={<FileText size={28} aria-hidden />}
                />
              </div>
              <figcaption>{caption}</figcaption>
            </figure>
          ))}
        </div>
      </TitledCard>

      <TitledCard title="Información profesional">
        <Facts
          className={fieldGrid}
          facts={[
            { label: "Especialidad", value: doctor.specialty },
            {
              label: "Colegio profesional",
              value: [college, registration && `Nº Col: ${registration}`].filter(Boolean).join(" · "),
            },
            { label: "Ubicación de consulta", value: doctor.location },
            { label: "Modalidad de consulta", value: "Presencial y online" },
            {
              label: t("dcf_google_link"),
              value: mapLink && <ExternalLink href={mapLink}>{t("gpe_see_on_google")}</ExternalLink>,
              wide: true,
            },
          ]}
        />
      </TitledCard>

      {educations.length > 0 && (
        <TitledCard title="Educación y Formación">
          <ol className="ms-1.5">
            {educations.map((study) => (
              <li
                key={study.id}
                className="relative border-s-2 border-brand-line ps-5 pb-5 text-sm last:border-transparent last:pb-0"
              >
                <span className="absolute -start-2 top-0 size-3.5 rounded-full bg-brand" />
                <p className="relative -top-1 font-semibold">{study.degree}</p>
                <p className="text-xs text-brand">{studyPeriod(study)}</p>
                <p className="text-muted">{study.institution}</p>
                {study.description && <p>{study.description}</p>}
              </li>
            ))}
          </ol>
        </TitledCard>
      )}
    </>
  );
}
