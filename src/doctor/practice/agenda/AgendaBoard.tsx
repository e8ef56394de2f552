import { useCallback, useMemo, useRef, useState } from "react";
import { AgendaCalendarPanel } from "./AgendaCalendarPanel";
import { AgendaCounts } from "./AgendaCounts";
import { AgendaQuickActions } from "./AgendaQuickActions";
import { AppointmentList } from "./AppointmentList";
import { FilterPanel } from "./FilterPanel";
import { type AgendaFocus, firstFocus } from "./filters";
import { KindPanel } from "./KindPanel";
import type { Agenda } from "./useAgenda";

interface AgendaBoardProps {
  agenda: Agenda;
  onNew: () => void;
  onNavigate?: (screen: string) => void;
}

/** Figures, calendar, list and filters of a loaded agenda, and what the doctor looks at in them. */
export function AgendaBoard({ agenda, onNew, onNavigate }: AgendaBoardProps) {
  const { entries } = agenda;
  const [focus, setFocus] = useState(firstFocus);
  const list = useRef<HTMLDivElement>(null);
  const refocus = useCallback(
    (change: Partial<AgendaFocus>) => setFocus((now) => ({ ...now, ...change })),
    [],
  );

  // The list is long, and is not drawn again when only the calendar turns.
  const { status, day, search, kinds } = focus;
  const filter = useMemo(() => ({ status, day, search, kinds }), [status, day, search, kinds]);

  function showHistory() {
    refocus({ status: "completed", day: undefined });
    list.current?.scrollIntoView({ behavior: "smooth", block: "start" });
  }

  function showUpcoming() {
    refocus({ view: "agenda" });
    window.scrollTo({ top: 0, behavior: "smooth" });
  }

  if (!entries) return null;
  return (
    <div className="grid items-start gap-4 xl:grid-cols-[minmax(0,1fr)_19rem]">
      <div className="flex min-w-0 flex-col gap-4">
        <AgendaCounts entries={entries} onHistory={showHistory} />
        <AgendaCalendarPanel entries={entries} focus={focus} onFocus={refocus} />
        <div ref={list} id="docappt-list" className="flex scroll-mt-24 flex-col gap-3">
          <AppointmentList
            agenda={agenda}
            entries={entries}
            filter={filter}
            onFocus={refocus}
            onNew={onNew}
          />
        </div>
      </div>
      <div className="grid min-w-0 items-start gap-4 md:max-xl:grid-cols-2">
        <FilterPanel cursor={focus.cursor} onApply={refocus} />
        <KindPanel kinds={focus.kinds} onChange={(kinds) => refocus({ kinds })} />
        <AgendaQuickActions
          onNew={onNew}
          onManage={showUpcoming}
          onSync={agenda.download}
          onNavigate={onNavigate}
        />
      </div>
    </div>
  );
}
