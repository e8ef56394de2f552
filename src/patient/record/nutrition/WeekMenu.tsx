import { Apple, Coffee, type LucideIcon, Moon, Sun } from "lucide-react";
import { itemsOf } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import type { Tone } from "@/ui/display/tone";
import { IconTile } from "@/ui/IconTile";
import type { Meal, NutritionPlan } from "./api";

const MEALS: [Meal, LucideIcon, Tone][] = [
  ["breakfast", Coffee, "warning"],
  ["lunch", Sun, "teal"],
  ["snack", Apple, "success"],
  ["dinner", Moon, "brand"],
];

export function WeekMenu({ days }: { days: NutritionPlan["weekly_plan"] }) {
  const { t } = useI18n();
  return (
    <div className="grid grid-cols-1 gap-4 md:grid-cols-2 lg:grid-cols-3">
      {itemsOf(days).map(({ day, meals }, place) => (
        <Card key={place} className="flex flex-col gap-3 p-5">
          {day && <h2 className="text-lg font-bold">{day}</h2>}
          {MEALS.map(([meal, icon, tone]) => (
            <div key={meal} className="flex gap-3">
              <IconTile icon={icon} tone={tone} />
              <div className="min-w-0 wrap-break-word">
                <h3 className="text-xs font-semibold text-muted">{t(`nutri_${meal}`)}</h3>
                <p className="text-sm">
                  <bdi>{meals?.[meal]}</bdi>
                </p>
              </div>
            </div>
          ))}
        </Card>
      ))}
    </div>
  );
}
