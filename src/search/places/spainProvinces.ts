/*
 * Offers the province names to choose from and looks up the localities of one province, keeping
 * settled answers in a map that the whole module shares. A lookup asks the server only when the
 * map has no entry, stores what comes back, and then reads its result from the map, so the caller
 * gets an array even after a failure.
 */
import { isRefusal, PUBLIC_ACCESS, requestJson } from "@/core/request";

export const SPAIN_PROVINCES: readonly string[] = [
  "A Coruña",
  "Álava",
  "Albacete",
  "Alicante",
  "Almería",
  "Asturias",
  "Ávila",
  "Badajoz",
  "Barcelona",
  "Bizkaia",
  "Burgos",
  "Cáceres",
  "Cádiz",
  "Cantabria",
  "Castellón",
  "Ceuta",
  "Ciudad Real",
  "Córdoba",
  "Cuenca",
  "Gipuzkoa",
  "Girona",
  "Granada",
  "Guadalajara",
  "Huelva",
  "Huesca",
  "Illes Balears",
  "Jaén",
  "La Rioja",
  "Las Palmas",
  "León",
  "Lleida",
  "Lugo",
  "Madrid",
  "Málaga",
  "Melilla",
  "Murcia",
  "Navarra",
  "Ourense",
  "Palencia",
  "Pontevedra",
  "Salamanca",
  "Santa Cruz de Tenerife",
  "Segovia",
  "Sevilla",
  "Soria",
  "Tarragona",
  "Teruel",
  "Toledo",
  "Valencia",
  "Valladolid",
  "Zamora",
  "Zaragoza",
];

/**
 * An empty array is an entry too: after a refusal it keeps the province from being asked again.
 * Callers get the stored array itself, not a copy, so they must not change it.
 */
const localitiesByProvince = new Map<string, string[]>();

/** Asked once for each province; a refusal counts as none. Only a lost connection is tried again. */
export async function fetchLocalities(province: string): Promise<string[]> {
  if (province && !localitiesByProvince.has(province)) {
    try {
      const answer = await requestJson<{ localities?: string[] } | null>(PUBLIC_ACCESS, "/api/localities", {
        query: { province },
      });
      localitiesByProvince.set(province, Array.isArray(answer?.localities) ? answer.localities : []);
    } catch (error) {
      // Other errors leave no entry and aren't passed on; this call gives an empty array and the
      // next one asks again.
      if (isRefusal(error)) localitiesByProvince.set(province, []);
    }
  }
  return localitiesByProvince.get(province) ?? [];
}
