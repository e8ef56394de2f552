/** A dish, and what has to be bought for it. */
export type Dish = [name: string, ...ingredients: string[]];

export const demoDishes: Record<"breakfast" | "lunch" | "snack" | "dinner", Dish[]> = {
  breakfast: [
    ["Tostada integral con tomate y aceite de oliva", "Pan integral", "Tomates", "Aceite de oliva"],
    ["Yogur natural con avena y fresas", "Yogur natural", "Avena", "Fresas"],
    ["Tortilla francesa con pan integral y una naranja", "Huevos", "Pan integral", "Naranjas"],
    ["Gachas de avena con manzana y canela", "Avena", "Manzanas", "Leche"],
  ],
  lunch: [
    ["Lentejas con verduras", "Lentejas", "Zanahorias", "Cebollas"],
    ["Pollo al horno con patatas y pimientos", "Pollo", "Patatas", "Pimientos"],
    ["Merluza a la plancha con arroz integral", "Merluza", "Arroz integral"],
    ["Garbanzos con espinacas", "Garbanzos", "Espinacas"],
    ["Salmón con brócoli al vapor", "Salmón", "Brócoli"],
    ["Pasta integral con calabacín y tomate", "Pasta integral", "Calabacines", "Tomates"],
    ["Arroz con verduras y pavo", "Arroz integral", "Pavo", "Pimientos"],
  ],
  snack: [
    ["Una manzana y un puñado de nueces", "Manzanas", "Nueces"],
    ["Un yogur natural", "Yogur natural"],
    ["Bastones de zanahoria con hummus", "Zanahorias", "Garbanzos"],
  ],
  dinner: [
    ["Crema de calabacín y un huevo cocido", "Calabacines", "Huevos"],
    ["Ensalada de tomate con queso fresco", "Tomates", "Queso fresco"],
    ["Pavo a la plancha con judías verdes", "Pavo", "Judías verdes"],
    ["Revuelto de espinacas", "Huevos", "Espinacas"],
    ["Sopa de verduras y merluza al vapor", "Zanahorias", "Cebollas", "Merluza"],
  ],
};

/** Where in the shop each thing lies; what is not named here is fruit or a vegetable. */
export const demoAisles: Record<string, string[]> = {
  "Carne, pescado y huevos": ["Pollo", "Pavo", "Merluza", "Salmón", "Huevos"],
  Lácteos: ["Leche", "Yogur natural", "Queso fresco"],
  Despensa: [
    "Pan integral",
    "Avena",
    "Arroz integral",
    "Pasta integral",
    "Lentejas",
    "Garbanzos",
    "Nueces",
    "Aceite de oliva",
  ],
};

/** What somebody with this word among their allergies must not be served. */
export const demoAllergens: Record<string, string[]> = {
  huevo: ["Huevos"],
  pescado: ["Merluza", "Salmón"],
  lact: ["Leche", "Yogur natural", "Queso fresco"],
  leche: ["Leche", "Yogur natural", "Queso fresco"],
  gluten: ["Pan integral", "Avena", "Pasta integral"],
  "frutos secos": ["Nueces"],
};
