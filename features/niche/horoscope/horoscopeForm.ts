/*
 * Holds the horoscope form's data and turns it into a post, and reads it back from storage. Drafts
 * are loose: signs may be missing, numbers are text, and ratings may be null. On the way out,
 * `horoscopePayload` settles the date, trims the texts and leaves out blank details; on the way
 * in, `formOf` and `detailsDraftOf` accept any value and keep what they can read.
 */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type {
  HoroscopeArea,
  HoroscopeDetails,
  HoroscopePayload,
  HoroscopePeriod,
  Sign,
} from '@/contract/nichePosts';
import { platformTime } from '@/core/clock/platformTime';
import { fieldsOf, numberOf, oneOf, textOf } from '@/core/posts/payloadFields';

import { SIGNS } from '@/features/cards/niche/signs';
import { AREAS } from './areas';

export const DAYS = ['today', 'tomorrow', 'week', 'month'] as const;
/**
 * Limits the input field; the functions below do not cut longer texts.
 */
export const SIGN_TEXT_MAX = 1500;

/**
 * The number is text so that the field can be empty while typing. Null stands for an area without
 * a rating.
 */
export interface HoroscopeDetailsDraft extends Record<HoroscopeArea, number | null> {
  colour: string;
  number: string;
  bestTime: string;
  notes?: Partial<Record<HoroscopeArea, string>>;
}

export type SignTexts = Partial<Record<Sign, string>>;

export interface HoroscopeForm {
  day: (typeof DAYS)[number];
  /** India's date on which `day` was chosen. */
  chosenOn?: string;
  text: SignTexts;
  extras: Partial<Record<Sign, HoroscopeDetailsDraft>>;
}

/**
 * One shared object, so copy it with a spread and do not change it in place.
 */
export const EMPTY_FORM: HoroscopeForm = { day: 'today', text: {}, extras: {} };

/** "Tomorrow" follows the day on which it was chosen. Once it has come, it is today. */
export const dayOf = ({ day, chosenOn }: HoroscopeForm, now = platformTime()) =>
  day === 'tomorrow' && chosenOn && chosenOn < indiaDate(now) ? 'today' : day;

/** A week begins today. */
export const spanOf = (day: HoroscopeForm['day']): { date: string; period: HoroscopePeriod } => ({
  date: addDays(indiaDate(platformTime()), day === 'tomorrow' ? 1 : 0),
  period: oneOf(['week', 'month'], day) ?? 'day',
});

/**
 * Blank texts do not count, and the result follows the order of SIGNS, not the order of writing.
 */
export const writtenSigns = (text: SignTexts) => SIGNS.filter((sign) => text[sign]?.trim());

/** A record of the keys that have a value. */
function given<Key extends string, Value>(
  keys: readonly Key[],
  valueOf: (key: Key) => Value | null | undefined,
) {
  const record: Partial<Record<Key, Value>> = {};
  for (const key of keys) {
    const value = valueOf(key);
    // Tests for null and undefined alone, so that 0 and an empty string stay in the record.
    if (value !== null && value !== undefined) record[key] = value;
  }
  return record;
}

/**
 * Undefined instead of an empty object lets callers leave out the whole key.
 */
const unlessEmpty = <Fields extends object>(fields: Fields) =>
  Object.keys(fields).length ? fields : undefined;

/** Details to write on, from a reading or from a stored draft. */
export function detailsDraftOf(details: unknown): HoroscopeDetailsDraft {
  // A reading holds the number as a number and a draft holds it as text, so both are tried: 7
  // gives "7", "12" stays "12", and neither gives an empty field.
  const { colour, number, bestTime, career, money, love, health, notes } = fieldsOf(details);
  return {
    colour: textOf(colour) ?? '',
    number: String(numberOf(number) ?? textOf(number) ?? ''),
    bestTime: textOf(bestTime) ?? '',
    career: numberOf(career) ?? null,
    money: numberOf(money) ?? null,
    love: numberOf(love) ?? null,
    health: numberOf(health) ?? null,
    notes: given(AREAS, (area) => textOf(fieldsOf(notes)[area])),
  };
}

/** Only the facts that were given; nothing without any. */
export function detailsOf(draft: HoroscopeDetailsDraft | undefined): HoroscopeDetails | undefined {
  if (!draft) return undefined;
  // Trimmed first, so a note of spaces is dropped like an empty one.
  const notes = unlessEmpty(given(AREAS, (area) => textOf(draft.notes?.[area]?.trim())));
  // One or two digits make a number: "0" becomes 0, while an empty field or "7.5" adds no key at
  // all.
  return unlessEmpty({
    ...given(['colour', 'bestTime'], (fact) => textOf(draft[fact].trim())),
    ...(/^\d{1,2}$/.test(draft.number.trim()) && { number: Number(draft.number) }),
    ...given(AREAS, (area) => draft[area]),
    ...(notes && { notes }),
  });
}

/**
 * Gives each sign a key, with an empty string for an unwritten one, so a post has all twelve.
 */
export const variantsOf = (text: SignTexts) =>
  Object.fromEntries(SIGNS.map((sign) => [sign, text[sign]?.trim() ?? ''])) as Record<Sign, string>;

export function horoscopePayload(form: HoroscopeForm): HoroscopePayload {
  const { text, extras } = form;
  // `dayOf` must come first: a "tomorrow" chosen on 31 December and posted on 1 January becomes
  // today, dated 1 January and not the 2nd.
  const { date, period } = spanOf(dayOf(form));
  const details = unlessEmpty(given(SIGNS, (sign) => detailsOf(extras[sign])));
  return {
    type: 'horoscope',
    date,
    ...(period !== 'day' && { period }),
    variants: variantsOf(text),
    ...(details && { details }),
  };
}

/** What can be read of a stored draft. */
export function formOf(stored: unknown): HoroscopeForm {
  // Reading by the known days and signs drops unknown keys, and an unreadable day falls back to
  // today.
  const draft = fieldsOf(stored);
  const [text, extras] = [fieldsOf(draft.text), fieldsOf(draft.extras)];
  return {
    day: oneOf(DAYS, draft.day) ?? EMPTY_FORM.day,
    chosenOn: textOf(draft.chosenOn),
    text: given(SIGNS, (sign) => textOf(text[sign])),
    extras: given(SIGNS, (sign) => (extras[sign] ? detailsDraftOf(extras[sign]) : null)),
  };
}
