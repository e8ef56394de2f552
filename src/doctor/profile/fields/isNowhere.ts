/** Without address and city there is nothing to look up, and whoever empties them takes their point back too. */
export const isNowhere = ({ address, city = "" }: { address: string; city?: string }) =>
  !address.trim() && !city.trim();
