/*
 * Keeps each person's game sessions and reports on them. The list starts from the demo games, and
 * a finished game is put in front. The history works out the streak, the best scores and the
 * latest games from that list on every request, and relies on its order, newest first.
 */
import type { GameHistory } from "@/patient/home/games/api";
import { type Api, bodyOf, patientOf, type Wire } from "../../api";
import { type Clock, dayAfter, timeAfter } from "../../clock";
import { demoGamesOf } from "../../demo/games";
import { daysAgoAt } from "../../demo/when";
import { kept } from "../../kept";
import type { Person } from "../../people";

interface GameSession {
  id: number;
  game_type: string;
  score: number;
  accuracy_percentage: number;
  /**
   * The moment of play; the history sends it as `created_at`, written as day and time.
   */
  at: string;
}

/** The newest first. */
const sessionsOf = kept(({ ids, clock }, person: Person): GameSession[] =>
  demoGamesOf(person.id).map(({ daysAgo, ...played }, place) => ({
    id: ids.next(),
    ...played,
    at: daysAgoAt(clock, daysAgo, timeAfter("18:30", -place * 6)),
  })),
);

/** Days in a row with a game. Today still has time, so yesterday's game keeps the row alive. */
function streakOf(sessions: GameSession[], clock: Clock): number {
  // A set, so several games on one day count once.
  const days = new Set(sessions.map(({ at }) => clock.dayOf(at)));
  let day = clock.today();
  // With games yesterday and the day before but none today, the count starts yesterday and gives
  // 2. With none on either day it gives 0.
  if (!days.has(day)) day = dayAfter(day, -1);
  let streak = 0;
  for (; days.has(day); day = dayAfter(day, -1)) streak++;
  return streak;
}

export function gameRoutes(api: Api) {
  api.get("/api/games/history", (c) => {
    const sessions = sessionsOf(c.var, patientOf(c));
    const streak_days = streakOf(sessions, c.var.clock);
    // The leading 0 is the score of a game never played; without it `Math.max` of nothing would be
    // `-Infinity`.
    const best = (type: string) =>
      Math.max(0, ...sessions.filter(({ game_type }) => game_type === type).map(({ score }) => score));
    // No games at all gives "welcome", a streak of three days or more gives "streak", anything
    // else "variety". The ten recent sessions are the latest only because the list is in order.
    return c.json({
      streak_days,
      cognitive_wellness_code: sessions.length === 0 ? "welcome" : streak_days > 2 ? "streak" : "variety",
      cognitive_wellness_message: null,
      games_breakdown: Object.fromEntries(
        ["memory_digits", "speed_math", "pattern_match"].map((type) => [type, { best_score: best(type) }]),
      ),
      recent_sessions: sessions.slice(0, 10).map(({ at, ...played }) => ({
        ...played,
        created_at: `${c.var.clock.dayOf(at)} ${c.var.clock.timeOf(at)}`,
      })),
    } satisfies Wire<GameHistory>);
  });
  api.post("/api/games/record_session", async (c) => {
    const sessions = sessionsOf(c.var, patientOf(c));
    const {
      game_type = "",
      score = 0,
      accuracy_percentage = 0,
    } = await bodyOf(c, { game_type: "string", score: "number", accuracy_percentage: "number" });
    // In front, since the history takes its recent games from the start of the list.
    sessions.unshift({
      id: c.var.ids.next(),
      game_type,
      score,
      accuracy_percentage,
      at: c.var.clock.stamp(),
    });
    return c.json({ ok: true }, 201);
  });
}
