import { CalendarDays, RotateCw, ShoppingCart } from "lucide-react";
import { useEffect, useState } from "react";
import { personOf } from "@/core/identity";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import { IconButton } from "@/ui/IconButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { Screen } from "@/ui/Screen";
import { MenuNotes } from "./nutrition/MenuNotes";
import { MenuProgress } from "./nutrition/MenuProgress";
import { keepMenu, keptMenu, newMenu } from "./nutrition/menu";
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
  const [plan, setPlan] = useState(() => keptMenu(access));
  const [view, setView] = useState<"plan" | "shopping">("plan");
  const [failed, setFailed] = useState(false);
  const { run: generate, busy } = useAction(access, newMenu, {
    failure: () => "",
    onDone: setPlan,
    // It takes long, so it is kept also when nobody waits for it any more, though not after signing out.
    deliver: (menu) => keepMenu(access, menu),
    onFailed() {
      setFailed(true);
      notify(t("nutri_error"));
    },
  });
  useEffect(() => {
    if (!plan) void generate();
  }, [plan, generate]);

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
          loading={busy}
          onClick={() => generate()}
        />
      }
    >
      {busy && <MenuProgress />}
      {!busy && !plan && failed && <LoadFailed onRetry={() => generate()} />}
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
