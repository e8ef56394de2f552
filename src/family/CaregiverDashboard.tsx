import { type BackendAccess, ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { BackButton } from "@/ui/BackButton";
import { classes } from "@/ui/classes";
import { FamilyCarePanel } from "./dashboard/FamilyCarePanel";
import { Timeline } from "./dashboard/Timeline";

interface CaregiverDashboardProps extends BackendAccess {
  onNavigateHome: () => void;
  /** The relative acted for. */
  activeName?: string;
  /** Whose timeline it is while nobody is acted for. */
  ownName?: string;
}

const column = "mx-auto w-full max-w-5xl px-4 sm:px-6";

/** Two identities on one screen: the panel is always the caregiver's, the timeline follows whom they act for. */
export function CaregiverDashboard({
  onNavigateHome,
  activeName,
  ownName,
  ...access
}: CaregiverDashboardProps) {
  const { t } = useI18n();
  return (
    // The header stays under the portal's bar, where there is one; that bar grows by the relative's name.
    <main
      className={classes(
        "[--bar:0rem]",
        activeName
          ? "[header~&]:[--bar:6.75rem] lg:[header~&]:[--bar:7.25rem]"
          : "[header~&]:[--bar:4rem] lg:[header~&]:[--bar:4.5rem]",
      )}
    >
      <header className="sticky top-[calc(var(--bar)+env(safe-area-inset-top))] z-10 border-b bg-canvas/95 backdrop-blur-md low:static max-sm:large-text:static">
        <div className={classes(column, "flex items-center gap-3 py-2")}>
          <BackButton iconOnly onClick={onNavigateHome} />
          <div className="min-w-0">
            <h1 className="text-lg leading-snug font-bold">{t("caregiver_panel_title")}</h1>
            <p className="text-xs text-muted">
              {activeName ? t("caregiver_watching", { name: activeName }) : t("caregiver_watching_all")}
            </p>
          </div>
        </div>
      </header>
      <div className={classes(column, "flex flex-col gap-8 pt-5 pb-12")}>
        <FamilyCarePanel {...ownAccess(access)} />
        <Timeline
          {...access}
          ownName={activeName ? undefined : (ownName ?? "")}
          onOpenFamily={onNavigateHome}
        />
      </div>
    </main>
  );
}
