import { type Api, bodyOf, patientOf } from "../../api";
import { DEMO_IDS } from "../../demoPeople";
import { kept } from "../../kept";
import type { Person } from "../../people";

interface GameSession {
  id: number;
  game_type: string;
  score: number;
  accuracy_percentage: number;
  at: Date;
}

const DAY = 24 * 3600_000;
let lastId = 0;

const session = (game_type: string, score: number, accuracy_percentage: number, at = new Date()) => ({
  id: ++lastId,
  game_type,
  score,
  accuracy_percentage,
  at,
});

/** The newest first. */
const sessionsOf = kept((person: Person): GameSession[] => {
  const daysAgo = (days: number) => new Date(Date.now() - days * DAY);
  if (person.id !== DEMO_IDS.patient && person.id !== DEMO_IDS.father) return [];
  return [
    session("pattern_match", 540, 100, daysAgo(1)),
    session("speed_math", 1350, 90, daysAgo(1)),
    session("memory_digits", 600, 67, daysAgo(2)),
    session("pattern_match", 410, 100, daysAgo(3)),
  ];
});

const dayOf = (date: Date) => date.toLocaleDateString("sv");

/** Days in a row with a game. Today still has time, so yesterday's game keeps the row alive. */
function streakOf(sessions: GameSession[]): number {
  const days = new Set(sessions.map(({ at }) => dayOf(at)));
  let day = new Date();
  if (!days.has(dayOf(day))) day = new Date(day.getTime() - DAY);
  let streak = 0;
  for (; days.has(dayOf(day)); day = new Date(day.getTime() - DAY)) streak++;
  return streak;
}

export function gameRoutes(api: Api) {
  api.get("/api/games/history", (c) => {
    const sessions = sessionsOf(patientOf(c));
    const streak_days = streakOf(sessions);
    const best = (type: string) =>
      Math.max(0, ...sessions.filter(({ game_type }) => game_type === type).map(({ score }) => score));
    return c.json({
      streak_days,
      cognitive_wellness_code: sessions.length === 0 ? "welcome" : streak_days > 2 ? "streak" : "variety",
      cognitive_wellness_message: null,
      games_breakdown: Object.fromEntries(
        ["memory_digits", "speed_math", "pattern_match"].map((type) => [type, { best_score: best(type) }]),
      ),
      recent_sessions: sessions
        .slice(0, 10)
        .map(({ at, ...played }) => ({ ...played, created_at: at.toLocaleString("sv").slice(0, 16) })),
    });
  });
  api.post("/api/games/record_session", async (c) => {
    const sessions = sessionsOf(patientOf(c));
    const { game_type = "", score = 0, accuracy_percentage = 0 } = await bodyOf<GameSession>(c);
    sessions.unshift(session(game_type, score, accuracy_percentage));
    return c.json({ ok: true }, 201);
  });
}
