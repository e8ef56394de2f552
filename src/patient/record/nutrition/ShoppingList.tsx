import { Square } from "lucide-react";
import { itemsOf } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { TitledCard } from "@/ui/TitledCard";
import type { NutritionPlan } from "./api";

export function ShoppingList({ groups }: { groups: NutritionPlan["shopping_list"] }) {
  const { t } = useI18n();
  return (
    <TitledCard title={t("nutri_shopping_title")} subtitle={t("nutri_shopping_sub")}>
      <div className="grid grid-cols-1 gap-6 sm:grid-cols-2 lg:grid-cols-4">
        {itemsOf(groups).map(({ category, items }, place) => (
          <div key={place}>
            {category && <h3 className="mb-3 border-b pb-2 font-bold text-teal">{category}</h3>}
            <ul className="space-y-2">
              {itemsOf(items).map((item, place) => (
                <li key={place} className="flex gap-2.5 text-sm">
                  <Square size={18} aria-hidden className="mt-0.5 shrink-0 text-faint" />
                  <bdi className="min-w-0 wrap-break-word">{item}</bdi>
                </li>
              ))}
            </ul>
          </div>
        ))}
      </div>
    </TitledCard>
  );
}
