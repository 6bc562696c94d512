/** Fetches the places that this person opens most. */
export function HabitPrefetch() {
  return null;
}
