const HOUR = 3_600_000;
/** Then the platform decides. */
const WINDOW_HOURS = 48;

/** How long the team can still answer an appeal, in begun hours, and as a part of all the time it had. */
export function timeLeft(escalateAt: string, now: number) {
  const hoursLeft = Math.max(0, Math.ceil((Date.parse(escalateAt) - now) / HOUR));
  return { hoursLeft, shareLeft: Math.min(1, hoursLeft / WINDOW_HOURS) };
}
