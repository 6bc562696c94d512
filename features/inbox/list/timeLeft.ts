const MINUTE_MS = 60_000;
const HOT_MS = 180 * MINUTE_MS;

interface LeftWords {
  timeUp: string;
  minutesLeft: (count: number) => string;
  hoursLeft: (count: number) => string;
}

/** The time left to answer a paid question; `hot` when it presses. */
export function timeLeft(endsAt: string | null | undefined, now: number, words: LeftWords) {
  if (!endsAt) return null;
  const left = Date.parse(endsAt) - now;
  if (left <= 0) return { text: words.timeUp, hot: true };
  const minutes = Math.floor(left / MINUTE_MS);
  return {
    text: minutes < 60 ? words.minutesLeft(Math.max(1, minutes)) : words.hoursLeft(Math.floor(minutes / 60)),
    hot: left < HOT_MS,
  };
}
