export interface BottomNavProps {
  activeTab: string;
  onTabChange: (id: string) => void;
  isDoctor?: boolean;
}

export function BottomNav(_props: BottomNavProps) {
  return null;
}
