export interface Point {
  lat: number;
  lng: number;
}

/** This backend knows few places; any other one lies where Madrid does. */
export const knownPlaces: Record<string, Point> = {
  Madrid: { lat: 40.4168, lng: -3.7038 },
  Barcelona: { lat: 41.3874, lng: 2.1686 },
  Valencia: { lat: 39.4699, lng: -0.3763 },
  Sevilla: { lat: 37.3891, lng: -5.9845 },
  Bilbao: { lat: 43.263, lng: -2.935 },
};

/** By the first two figures of a postal code. */
export const postalAreas: Record<string, string> = {
  "08": "Barcelona",
  28: "Madrid",
  41: "Sevilla",
  46: "Valencia",
  48: "Bilbao",
};

export const localities: Record<string, string[]> = {
  Madrid: ["Alcalá de Henares", "Alcobendas", "Getafe", "Leganés", "Madrid", "Móstoles"],
  Barcelona: ["Badalona", "Barcelona", "Sabadell", "Terrassa"],
  Valencia: ["Gandía", "Sagunto", "Torrent", "Valencia"],
  Sevilla: ["Dos Hermanas", "Écija", "Sevilla", "Utrera"],
};

/** What stands around any place asked for. */
export const surroundings = [
  {
    kind: "hospital",
    name: "Hospital del Norte",
    north: 0.012,
    east: 0.008,
    street: "Avenida del Hospital 1",
  },
  { kind: "hospital", name: "Hospital Santa Clara", north: -0.021, east: 0.013, street: "Ronda Sur 40" },
  { kind: "clinic", name: "Centro de Salud La Plaza", north: 0.004, east: -0.003, street: "Plaza Mayor 5" },
  { kind: "clinic", name: "Clínica Arganda", north: -0.007, east: -0.011, street: "Calle del Sol 18" },
  { kind: "doctors", name: "Consultas Médicas Olmo", north: 0.016, east: -0.014, street: "Calle del Olmo 7" },
  { kind: "pharmacy", name: "Farmacia Central", north: 0.002, east: 0.001, street: "Calle Real 2" },
  {
    kind: "pharmacy",
    name: "Farmacia del Parque",
    north: -0.005,
    east: 0.006,
    street: "Paseo del Parque 11",
  },
];
