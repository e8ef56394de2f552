import { OverviewSections, type OverviewSectionsProps } from "./overview/OverviewSections";
import { AboutOther } from "./overview/wording";

export type { OpenSignal } from "./overview/OverviewSections";

interface HealthOverviewProps extends OverviewSectionsProps {
  /** The record is somebody else's, and is worded so. */
  other?: boolean;
}

/** One person's health in plain words, each thing with the place that it comes from. It never diagnoses. */
export function HealthOverview({ other = false, ...props }: HealthOverviewProps) {
  return (
    <AboutOther value={other}>
      <OverviewSections {...props} />
    </AboutOther>
  );
}
