const INDIA_AHEAD_MS = 330 * 60_000;

/** The India day of a server time, such as "1 Aug"; empty when the text is no time. */
export const resetDay = (time: string, months: readonly string[]) => {
  const india = new Date(Date.parse(time) + INDIA_AHEAD_MS);
  return Number.isNaN(india.getTime()) ? '' : `${india.getUTCDate()} ${months[india.getUTCMonth()]}`;
};
