/*
 * Turns saved terms into the text of a form and that text back into a change to save. The way back
 * fills gaps and forces numbers into range instead of rejecting them.
 */
import type { ConsultSettings, ConsultSettingsChange } from '@/contract/consults';

/** What the form of the terms holds: numbers as they are typed. */
export interface RatesText {
  rate: string;
  free: string;
  least: string;
  offline: string;
  headline: string;
}

/** The free time is typed in one of two units. */
export type FreeIn = 'minutes' | 'seconds';

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));
/**
 * Empty text gives 0 and text such as '1.2.3' gives NaN; both take the fallback, as does a typed
 * 0.
 */
const numberOr = (text: string, otherwise: number) => Number(text) || otherwise;

/**
 * A rate or free time of 0 becomes an empty field; 150 free seconds read '2.5' in minutes.
 */
export const ratesTextOf = (s: ConsultSettings, freeIn: FreeIn): RatesText => ({
  rate: s.chatRatePaise > 0 ? String(s.chatRatePaise / 100) : '',
  free: s.freeSeconds > 0 ? String(freeIn === 'minutes' ? s.freeSeconds / 60 : s.freeSeconds) : '',
  least: String(s.minMinutes),
  offline: String(s.autoOfflineMinutes),
  headline: s.headline ?? '',
});

export function ratesChange(text: RatesText, freeIn: FreeIn): ConsultSettingsChange {
  // '12.5' becomes 1250. A result of 0 or NaN is left out of the change below, so the saved price
  // is not overwritten.
  const paise = Math.round(Number(text.rate) * 100);
  const free = numberOr(text.free, 0);
  return {
    ...(paise > 0 && { chatRatePaise: paise }),
    freeSeconds: within(freeIn === 'minutes' ? Math.round(free * 60) : free, 0, 600),
    minMinutes: within(numberOr(text.least, 1), 1, 60),
    autoOfflineMinutes: within(numberOr(text.offline, 120), 5, 720),
    headline: text.headline.trim() || null,
  };
}
