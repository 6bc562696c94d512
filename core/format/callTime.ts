/*
 * Turns a 24-hour "19:30" into a 12-hour reading, worded by the display clock when there is one,
 * else with am or pm.
 */
import { displayClock } from '@/core/locale/displayClock';

function callTime(time: string, withMinutes: boolean) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  // Hours 0 and 12 both read 12.
  const dial = `${hours % 12 || 12}${withMinutes || minutes ? `:${String(minutes).padStart(2, '0')}` : ''}`;
  return displayClock()?.clock(dial, hours) ?? `${dial} ${hours < 12 ? 'am' : 'pm'}`;
}

/** "7 pm" or "7:30 pm", from "19:30". */
export const ampm = (time: string) => callTime(time, false);

/** The same, always with the minutes. */
export const clock12 = (time: string) => callTime(time, true);
