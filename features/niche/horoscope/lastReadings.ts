/*
 * Looks up what was written for a group's earlier horoscope and copies it into a form that is
 * being written. lastReadings tries earlier dates, nearest first, and stops at the first one that
 * has a text; withReadings then merges the result into copies of the form's texts and extras, so
 * the form it was given stays unchanged.
 */
import { addDays } from '@/contract/agreed/indiaDates';
import type { HoroscopePeriod, HoroscopeReading, Sign } from '@/contract/nichePosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { SIGNS } from '@/features/cards/niche/signs';
import { detailsDraftOf, detailsOf, type HoroscopeForm, spanOf } from './horoscopeForm';

function datesBefore(date: string, period: HoroscopePeriod) {
  // The last day of the month before: any date in 2025-03 gives 2025-03-01 less one day,
  // 2025-02-28.
  if (period === 'month') return [addDays(`${date.slice(0, 7)}-01`, -1)];
  return (period === 'week' ? [7, 14, 21, 28] : [1, 2, 3, 4, 5, 6, 7]).map((days) => addDays(date, -days));
}

/** The signs of a group's newest horoscope before the one that is being written: a paid one's are for those who pay. */
export async function lastReadings(communityId: string, groupId: string, day: HoroscopeForm['day']) {
  const { date, period } = spanOf(day);
  for (const before of datesBefore(date, period)) {
    const read = (sign: Sign) => {
      const params = { path: { communityId }, query: { sign, date: before, period, groupId } };
      return answerOf(api.GET('/v1/communities/{communityId}/horoscope', { params }));
    };
    // Aries is asked alone first, so a date without it costs one request instead of one for each
    // sign.
    if ((await read('aries')).text) return (await Promise.all(SIGNS.map(read))).filter(({ text }) => text);
  }
  return [];
}

/** Fills only what has not been written yet. */
export function withReadings(form: HoroscopeForm, readings: readonly HoroscopeReading[]): HoroscopeForm {
  const [text, extras] = [{ ...form.text }, { ...form.extras }];
  for (const { sign, text: before, details } of readings) {
    if (!sign) continue;
    if (before && !text[sign]?.trim()) text[sign] = before;
    if (details && !detailsOf(extras[sign])) extras[sign] = detailsDraftOf(details);
  }
  return { ...form, text, extras };
}
