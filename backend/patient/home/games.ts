import type { GameHistory } from "@/patient/home/games/api";
import { type Api, bodyOf, patientOf, type Wire } from "../../api";
import { DAY } from "../../clock";
import { demoGamesOf } from "../../demo/games";
import { kept } from "../../kept";
import type { Person } from "../../people";

interface GameSession {
  id: number;
  game_type: string;
  score: number;
  accuracy_percentage: number;
  at: Date;
}

/** The newest first. */
const sessionsOf = kept(({ ids, clock }, person: Person): GameSession[] =>
  demoGamesOf(person.id).map(({ daysAgo, ...played }) => ({
    id: ids.next(),
    ...played,
    at: new Date(clock.ago(daysAgo * DAY)),
  })),
);

const dayOf = (date: Date) => date.toLocaleDateString("sv");

/** Days in a row with a game. Today still has time, so yesterday's game keeps the row alive. */
function streakOf(sessions: GameSession[], now: Date): number {
  const days = new Set(sessions.map(({ at }) => dayOf(at)));
  let day = now;
  if (!days.has(dayOf(day))) day = new Date(day.getTime() - DAY);
  let streak = 0;
  for (; days.has(dayOf(day)); day = new Date(day.getTime() - DAY)) streak++;
  return streak;
}

export function gameRoutes(api: Api) {
  api.get("/api/games/history", (c) => {
    const sessions = sessionsOf(c.var, patientOf(c));
    const streak_days = streakOf(sessions, c.var.clock.now());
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
    } satisfies Wire<GameHistory>);
  });
  api.post("/api/games/record_session", async (c) => {
    const sessions = sessionsOf(c.var, patientOf(c));
    const {
      game_type = "",
      score = 0,
      accuracy_percentage = 0,
    } = await bodyOf(c, { game_type: "string", score: "number", accuracy_percentage: "number" });
    sessions.unshift({ id: c.var.ids.next(), game_type, score, accuracy_percentage, at: c.var.clock.now() });
    return c.json({ ok: true }, 201);
  });
}
