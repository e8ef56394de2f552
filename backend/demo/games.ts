import { DEMO_IDS } from "./people";

const games = [
  { game_type: "pattern_match", score: 540, accuracy_percentage: 100, daysAgo: 1 },
  { game_type: "speed_math", score: 1350, accuracy_percentage: 90, daysAgo: 1 },
  { game_type: "memory_digits", score: 600, accuracy_percentage: 67, daysAgo: 2 },
  { game_type: "pattern_match", score: 410, accuracy_percentage: 100, daysAgo: 3 },
];

export const demoGamesOf = (id: string) => (id === DEMO_IDS.patient || id === DEMO_IDS.father ? games : []);
