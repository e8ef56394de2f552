export interface CaregiverBannerProps {
  name: string;
  relationship?: string;
  onSwitchProfile: () => void;
}

export function CaregiverBanner(_props: CaregiverBannerProps) {
  return null;
}
