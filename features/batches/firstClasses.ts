/*
 * Walks day by day from the start, keeps the days whose weekday is in the timetable and words the
 * first two.
 */
import { timeOf } from '@/core/format/shortDate';

/**
 * Sunday comes first, to match the numbers of getDay.
 */
const WEEKDAYS = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'];
/**
 * Two weeks hold each weekday twice, so one class a week still gives two.
 */
const DAYS_AHEAD = 14;

/** The first two classes of a weekly timetable that begins on `startDay` ("2026-03-02"), at `time` ("18:30"). */
export function firstClasses(startDay: string, dayCodes: readonly string[], time: string, locale: string) {
  // Checks the shape only. "2026-13-45" passes, but its weekday is NaN and matches no code, not
  // even an unknown one at -1, so toISOString never gets a date on which it would throw.
  if (!/^\d{4}-\d{2}-\d{2}$/.test(startDay)) return [];
  const [hours, minutes] = time.split(':').map(Number);
  return Array.from({ length: DAYS_AHEAD }, (_, later) => {
    // From noon, a change of clocks cannot push the date into a neighbouring day.
    const noon = new Date(`${startDay}T12:00:00`);
    noon.setDate(noon.getDate() + later);
    return noon;
  })
    .filter((noon) => dayCodes.some((code) => WEEKDAYS.indexOf(code) === noon.getDay()))
    .slice(0, 2)
    .map((noon) => {
      const start = new Date(noon);
      start.setHours(hours || 0, minutes || 0);
      const weekday = noon.toLocaleDateString(locale, { weekday: 'short' });
      return {
        at: noon.toISOString(),
        day: `${weekday} ${noon.toLocaleDateString(locale, { day: 'numeric', month: 'short' })}`,
        time: timeOf(start.getTime()),
      };
    });
}
