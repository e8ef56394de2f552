/** "420 m", "12.3 km"; nothing without a distance. */
export function formatDistance(km: number | undefined): string {
  if (km === undefined) return "";
  return km < 1 ? `${Math.round(km * 1000)} m` : `${Number(km).toFixed(1)} km`;
}
