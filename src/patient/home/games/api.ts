import { type BackendAccess, request, requestJson } from "@/core/request";

export type GameType = "memory_digits" | "speed_math" | "pattern_match";

export interface GameHistory {
  /** Consecutive days with a finished game. */
  streak_days: number;
  /** Which encouragement to show; one that is written out comes as the message. */
  cognitive_wellness_code?: string;
  cognitive_wellness_message?: string;
  games_breakdown?: Partial<Record<GameType, { best_score?: number }>>;
  recent_sessions?: {
    id: number | string;
    game_type: string;
    score: number;
    accuracy_percentage: number;
    created_at: string;
  }[];
}

export const getGameHistory = (access: BackendAccess) =>
  requestJson<GameHistory>(access, "/api/games/history");

export const recordGameSession = (
  access: BackendAccess,
  type: GameType,
  score: number,
  accuracy: number,
  seconds: number,
) =>
  request(access, "/api/games/record_session", {
    method: "POST",
    json: {
      game_type: type,
      score: Math.round(score),
      accuracy_percentage: Math.round(accuracy),
      duration_seconds: Math.round(seconds * 10) / 10,
      difficulty_level: "normal",
      details: {},
    },
  });
