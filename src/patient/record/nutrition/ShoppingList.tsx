import { Square } from "lucide-react";
import { itemsOf } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import type { NutritionPlan } from "./api";

export function ShoppingList({ groups }: { groups: NutritionPlan["shopping_list"] }) {
  const { t } = useI18n();
  return (
    <Card className="p-5 sm:p-6">
      <h2 className="text-xl font-bold">{t("nutri_shopping_title")}</h2>
      <p className="text-sm text-muted">{t("nutri_shopping_sub")}</p>
      <div className="mt-5 grid grid-cols-1 gap-6 sm:grid-cols-2 lg:grid-cols-4">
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
    </Card>
  );
}
