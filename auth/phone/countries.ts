/*
 * Builds the list of countries with calling codes, names and flags for a locale, and tests its
 * entries against a search. Building and sorting happen once for each locale, and later calls get
 * the same array.
 */
import { getCountries, getCountryCallingCode } from 'libphonenumber-js/mobile';

import type { LocaleCode } from '@/contract/account';
import { byName } from '@/core/format/byName';

import { COUNTRY_NAMES } from './countryNames';
import { flagOf } from './flagOf';
import { DEFAULT_COUNTRY } from './phoneParts';

export interface CountryEntry {
  code: string;
  /** The digits after "+". */
  dial: string;
  name: string;
  flag: string;
}

/**
 * The arrays are shared between callers, so none of them may change one in place.
 */
const lists = new Map<LocaleCode, CountryEntry[]>();

/** Every country that has phone numbers, India first. */
export function countryList(locale: LocaleCode) {
  const made = lists.get(locale);
  if (made) return made;
  const list = getCountries()
    .map((code) => ({
      code: code as string,
      dial: getCountryCallingCode(code) as string,
      name: COUNTRY_NAMES[code]?.[locale === 'hi' ? 1 : 0] ?? code,
      flag: flagOf(code),
    }))
    .toSorted((a, b) => {
      // The default country goes ahead of any other, whatever its name; the rest are sorted by
      // name.
      if (a.code === DEFAULT_COUNTRY) return -1;
      return b.code === DEFAULT_COUNTRY ? 1 : byName(a.name, b.name, locale);
    });
  lists.set(locale, list);
  return list;
}

/** Finds a country by its name, its two letters or its calling code. */
export function countryMatches({ code, dial, name }: CountryEntry, query: string) {
  const wanted = query.trim().toLowerCase();
  if (!wanted) return true;
  const digits = wanted.replace(/^\+/, '');
  // Digits match from the front, with or without a plus, so "+4" finds 44 and 49 but not 34.
  if (/^\d+$/.test(digits)) return dial.startsWith(digits);
  // The English name is searched too, so a Hindi list can also be found in English.
  const english = COUNTRY_NAMES[code]?.[0] ?? '';
  return (
    name.toLowerCase().includes(wanted) ||
    english.toLowerCase().includes(wanted) ||
    code.toLowerCase() === wanted
  );
}
