/** What was chosen on the specialists' landing page, for the searches to start with. */
export interface SpecialistFilters {
  specialty?: string;
  city?: string;
}
