export interface GameProps {
  /** Called once for each game that is played to its end; `accuracy` is a percentage. */
  onFinish: (score: number, accuracy: number, seconds: number) => void;
  onBack: () => void;
}

const between = (least: number, most: number) => least + Math.floor(Math.random() * (most - least + 1));

function shuffled<T>(items: readonly T[]): T[] {
  const mixed = [...items];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = between(0, last);
    [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
  }
  return mixed;
}

export const MEMORY_LEVELS = 6;

/** One digit more at each level, from three on. */
export const drawDigits = (level: number) => Array.from({ length: level + 2 }, () => between(0, 9));

interface Problem {
  text: string;
  result: number;
  choices: number[];
}

export function drawProblem(): Problem {
  const [first, sign, second, result] = [drawSum, drawDifference, drawProduct][between(0, 2)]!();
  const choices = new Set([result]);
  while (choices.size < 4) {
    const other = result + between(1, 7) * (Math.random() < 0.5 ? 1 : -1);
    if (other >= 0) choices.add(other);
  }
  return { text: `${first} ${sign} ${second}`, result, choices: shuffled([...choices]) };
}

type Operation = [first: number, sign: string, second: number, result: number];

function drawSum(): Operation {
  const [first, second] = [between(5, 34), between(5, 34)];
  return [first, "+", second, first + second];
}

function drawDifference(): Operation {
  const first = between(15, 54);
  const second = between(0, first - 1);
  return [first, "-", second, first - second];
}

function drawProduct(): Operation {
  const [first, second] = [between(2, 10), between(2, 10)];
  return [first, "×", second, first * second];
}

export const PairsGameSymbols = ["🍎", "💧", "🏃", "🧠", "☀️", "🌿"];

export const dealCards = () => shuffled([...PairsGameSymbols, ...PairsGameSymbols]);

/** Few moves and little time count most, and nobody goes home without points. */
export const pairsScore = (moves: number, seconds: number) =>
  Math.max(100, 1000 - 30 * moves - Math.round(10 * seconds));
