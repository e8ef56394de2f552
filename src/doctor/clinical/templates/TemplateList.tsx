import { Plus } from "lucide-react";
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { type Load, shownOf } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Chip, ChipRow } from "@/ui/fields/Chip";
import { isEnter } from "@/ui/fields/isEnter";
import { SearchField } from "@/ui/fields/SearchField";
import { LoadingState } from "@/ui/LoadingState";
import { NotLoaded } from "@/ui/NotLoaded";
import type { NoteTemplate } from "./api";
import { NoteTemplateCatalog } from "./catalog";
import { TemplateCard } from "./TemplateCard";
import {
  type ListedTemplate,
  listedTemplates,
  type Specialty,
  type TemplateFilter,
  TemplateSpecialties,
  templateOnEnter,
} from "./templateSearch";

interface TemplateListProps {
  mine: Load<NoteTemplate[]>;
  filter: TemplateFilter;
  onFilter: (filter: TemplateFilter) => void;
  onOpen: (template: ListedTemplate) => void;
  onNew: () => void;
}

const BUILT_IN = NoteTemplateCatalog.map((row): ListedTemplate => ({ ...row, source: "catalog" }));
const SPECIALTIES = Object.keys(TemplateSpecialties) as Specialty[];

export function TemplateList({ mine, filter, onFilter, onOpen, onNew }: TemplateListProps) {
  const { t } = useI18n();
  const own = (shownOf(mine) ?? []).map((row): ListedTemplate => ({ ...row, source: "mine" }));
  const nameOf = (specialty: Specialty) =>
    t(backendKey(`notetpl_spec_${specialty}`), TemplateSpecialties[specialty]);

  function cards(templates: ListedTemplate[], whenNone?: string) {
    const listed = listedTemplates(templates, filter);
    if (listed.length === 0) {
      return whenNone && <p className="rounded-lg bg-sunken p-4 text-sm text-muted">{whenNone}</p>;
    }
    return (
      <ul className="grid gap-2 sm:grid-cols-2 lg:grid-cols-3">
        {listed.map((template) => (
          <TemplateCard
            key={template.id}
            template={template}
            specialty={template.specialty && nameOf(template.specialty)}
            onOpen={() => onOpen(template)}
          />
        ))}
      </ul>
    );
  }

  const noneOfMine = t(filter.search.trim() ? "notetpl_no_matches" : "notetpl_mine_empty");
  return (
    <>
      <SearchField
        label={t("notetpl_search_placeholder")}
        value={filter.search}
        onChange={(search) => onFilter({ ...filter, search })}
        onKeyDown={(event) => {
          const template = isEnter(event) && templateOnEnter([...own, ...BUILT_IN], filter);
          if (template) onOpen(template);
        }}
      />

      <section className="flex flex-col gap-3">
        <header className="flex flex-wrap items-center justify-between gap-2">
          <h2 className="text-base font-bold">{t("notetpl_mine")}</h2>
          <Button size="sm" variant="soft" icon={Plus} onClick={onNew}>
            {t("notetpl_new")}
          </Button>
        </header>
        {cards(own, mine.status === "ready" ? noneOfMine : undefined)}
        {mine.status === "loading" && <LoadingState rows={1} />}
        {mine.status === "failed" && <NotLoaded onRetry={mine.reload} />}
      </section>

      <section className="flex flex-col gap-3">
        <h2 className="text-base font-bold">{t("notetpl_defaults")}</h2>
        <ChipRow label={t("notetpl_defaults")} labelHidden>
          {(["all", ...SPECIALTIES] as const).map((specialty) => (
            <Chip
              key={specialty}
              pressed={specialty === filter.specialty}
              onClick={() => onFilter({ ...filter, specialty })}
            >
              {specialty === "all" ? t("notetpl_spec_all") : nameOf(specialty)}
            </Chip>
          ))}
        </ChipRow>
        {cards(BUILT_IN, t("notetpl_no_matches"))}
      </section>
    </>
  );
}
