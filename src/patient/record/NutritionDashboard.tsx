import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface NutritionDashboardProps extends BackendAccess {
  onNavigateHome: () => void;
}

export function NutritionDashboard(_props: NutritionDashboardProps) {
  return <ComingSoon />;
}
