/** When the next quiz of a group starts; `minutes` counts from midnight. */
export const quizNextAt = (tomorrow: boolean, minutes: number) => {
  const hour = Math.floor(minutes / 60);
  const past = minutes % 60;
  const clock = `${hour % 12 || 12}${past ? `:${String(past).padStart(2, '0')}` : ''}`;
  return `Next quiz ${tomorrow ? 'tomorrow' : 'today'} at ${clock} ${hour < 12 ? 'am' : 'pm'}.`;
};
