import type { DayJump } from '../whatsOn';

/** The head under which a day stands that is so many days ahead. Weeks count from today, and what still runs is today's. */
export function dayJump(ahead: number): DayJump {
  if (ahead <= 1) return ahead === 1 ? 'tomorrow' : 'today';
  return ahead < 7 ? 'this_week' : ahead < 14 ? 'next_week' : 'later';
}
