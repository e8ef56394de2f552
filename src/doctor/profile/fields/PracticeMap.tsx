import { DoctorLocationMap } from "@/listing/location/DoctorLocationMap";
import type { Coordinate, ReportedPoint } from "@/listing/location/points";
import { isNowhere } from "./isNowhere";

interface PracticeMapProps {
  latitude: Coordinate;
  longitude: Coordinate;
  address: string;
  city?: string;
  country?: string;
  /** The point was stored or imported with this address: no search may move it. */
  preciseCoords: boolean;
  readOnly?: boolean;
  onChange: (point: ReportedPoint) => void;
  onOutdated: () => void;
}

/** The map of a form. A country alone is not looked up: its middle is nobody's practice. */
export function PracticeMap({ address, city = "", country = "", preciseCoords, ...map }: PracticeMapProps) {
  return (
    <DoctorLocationMap
      {...map}
      address={address}
      city={city}
      country={country}
      preciseCoords={preciseCoords || isNowhere({ address, city })}
      height={280}
    />
  );
}
