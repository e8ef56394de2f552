import { CalendarDays, RotateCw, ShoppingCart } from "lucide-react";
import { useEffect, useState } from "react";
import { personOf } from "@/core/identity";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import { IconButton } from "@/ui/IconButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Screen } from "@/ui/Screen";
import { MenuNotes } from "./nutrition/MenuNotes";
import { MenuProgress } from "./nutrition/MenuProgress";
import { getAllergies, keepMenu, keptMenu, newMenu } from "./nutrition/menu";
import { ShoppingList } from "./nutrition/ShoppingList";
import { WeekMenu } from "./nutrition/WeekMenu";

interface NutritionDashboardProps extends BackendAccess {
  onNavigateHome: () => void;
}

/** A week's menu with its shopping list, written for this patient and kept for as long as the tab lives. */
export function NutritionDashboard(props: NutritionDashboardProps) {
  return <Nutrition key={personOf(props.authHeaders)} {...props} />;
}

function Nutrition({ onNavigateHome, ...access }: NutritionDashboardProps) {
  const { t } = useI18n();
  const known = useLoad(access, getAllergies);
  const allergies = known.status === "ready" ? known.data : undefined;
  const [menu, setMenu] = useState(() => keptMenu(access));
  const plan = allergies !== undefined && menu?.made_for === allergies ? menu : undefined;
  const [view, setView] = useState<"plan" | "shopping">("plan");
  const [failed, setFailed] = useState(false);
  const { run: generate, busy } = useAction(access, newMenu, {
    failure: () => "",
    onDone: setMenu,
    // It takes long, so it is kept also when nobody waits for it any more, though not after signing out.
    deliver: (menu) => keepMenu(access, menu),
    onFailed() {
      setFailed(true);
      notify(t("nutri_error"));
    },
  });
  useEffect(() => {
    if (!plan && allergies !== undefined) void generate(allergies);
  }, [plan, allergies, generate]);
  const writeAnew = () => (allergies === undefined ? known.reload() : void generate(allergies));

  return (
    <Screen
      as="main"
      title={t("nutri_title")}
      subtitle={t("nutri_sub")}
      onBack={onNavigateHome}
      maxWidth="6xl"
      actions={
        <IconButton
          variant="outlined"
          icon={RotateCw}
          label={t("acc_refresh")}
          loading={busy || known.status === "loading"}
          onClick={writeAnew}
        />
      }
    >
      {busy && <MenuProgress />}
      {known.status === "loading" && <LoadingState />}
      {!busy && !plan && (failed || known.status === "failed") && <LoadFailed onRetry={writeAnew} />}
      {!busy && plan && (
        <>
          <MenuNotes plan={plan} />
          <SegmentedControl
            label={t("nutri_title")}
            value={view}
            onChange={setView}
            options={[
              { value: "plan", label: t("nutri_week"), icon: CalendarDays },
              { value: "shopping", label: t("nutri_shopping"), icon: ShoppingCart },
            ]}
            className="sm:w-96"
          />
          {view === "plan" ? (
            <WeekMenu days={plan.weekly_plan} />
          ) : (
            <ShoppingList groups={plan.shopping_list} />
          )}
        </>
      )}
    </Screen>
  );
}
