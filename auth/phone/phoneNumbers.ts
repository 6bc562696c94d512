import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/mobile';

import { capDigits, DEFAULT_COUNTRY, NO_PHONE, type PhoneParts } from './phoneParts';

const parse = (text: string, country: string | undefined = DEFAULT_COUNTRY) =>
  parsePhoneNumberFromString(text, country as CountryCode);

/** The digits after "+". */
export const dialOf = (country: string): string => getCountryCallingCode(country as CountryCode);

/** A stored number as people read it. */
export const formatPhone = (text: string | null | undefined) =>
  text ? (parse(text)?.formatInternational() ?? text) : '';

/** Enough of a number for its owner to know it, and for nobody else. */
export function maskPhone(text: string) {
  const number = parse(text);
  const national = number ? String(number.nationalNumber) : text.replace(/\D/g, '').slice(-10);
  return `+${number?.countryCallingCode ?? '91'} ${national.slice(0, 2)}••• ••${national.slice(-3)}`;
}

function formatNational(digits: string, country: string) {
  const dial = `+${dialOf(country)}`;
  const written = new AsYouType().input(dial + digits);
  return written.startsWith(dial) ? written.slice(dial.length).trim() : digits;
}

function partsOf(country: string, digits: string): PhoneParts {
  return { country, national: digits && formatNational(digits, country) };
}

/** A stored number, ready to be changed in a field. */
export function splitPhone(text: string | null | undefined): PhoneParts {
  if (!text) return NO_PHONE;
  const number = parse(text);
  if (!number?.country) return { country: DEFAULT_COUNTRY, national: text.replace(/^\+91\s*/, '') };
  return partsOf(number.country, String(number.nationalNumber));
}

/** A number in international form; undefined while its country cannot be told from what is there. */
export function typeWhole(text: string): PhoneParts | undefined {
  const typing = new AsYouType();
  typing.input(text);
  const found = typing.getCountry();
  const number = parsePhoneNumberFromString(text);
  return found && number && partsOf(found, String(number.nationalNumber));
}

/** What a field holds after each change. A number that begins with "+" brings its own country. */
export function typePhone(text: string, country: string): PhoneParts {
  const whole = text.trim().startsWith('+') && typeWhole(text);
  return whole || partsOf(country, capDigits(country, text));
}

/** New series come every few months, and installed apps know nothing of them. */
const INDIAN_MOBILE = /^\+91[6-9]\d{9}$/;

/** The number as it is sent, and whether such a number can exist. */
export function toE164({ country, national }: PhoneParts) {
  const number = parse(national, country);
  const isKnown = number?.isValid() ?? false;
  const phone = isKnown ? String(number?.number) : `+${dialOf(country)}${national.replace(/\D/g, '')}`;
  return { phone, valid: isKnown || INDIAN_MOBILE.test(phone) };
}
