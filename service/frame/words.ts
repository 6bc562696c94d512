import type { LocaleCode } from '@/contract/account';
import type { ApiErrorBody } from '@/contract/call';
import { inHindi, type Said } from './inHindi';
import { Refusal } from './Refusal';

/** A text with names or numbers in it, side by side in both languages. */
export type Both = Record<LocaleCode, string>;

/** What an alert says. */
export type Words = Said | Both;

export const say = (words: Words, locale: LocaleCode) =>
  typeof words === 'string' ? (locale === 'hi' ? inHindi(words) : words) : words[locale];

/** Why this would be refused, as this person reads it; null when it would not. */
export function whyRefused(locale: LocaleCode, check: () => void): ApiErrorBody | null {
  try {
    check();
    return null;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return error.bodyIn(locale);
  }
}

/** Names, and what people wrote themselves: the same in both languages. Somebody new may have no name yet. */
export function asWritten(...parts: string[]): Both {
  const text = parts.filter(Boolean).join(' · ');
  return { en: text, hi: text };
}

/** Somebody's own words may end with a mark already. */
const sentences = (texts: string[], stop: string) =>
  texts.map((text, at) => (at < texts.length - 1 && !/[.!?।…]$/.test(text) ? text + stop : text)).join(' ');

/** Several sentences of ours as one text. */
export const inOneText = (parts: Words[]): Both => ({
  en: sentences(
    parts.map((part) => say(part, 'en')),
    '.',
  ),
  hi: sentences(
    parts.map((part) => say(part, 'hi')),
    '।',
  ),
});

/** Our words, followed by somebody's own if there are any. */
export const withNote = (words: Words, note?: string | null): Words =>
  note ? { en: `${say(words, 'en')}: ${note}`, hi: `${say(words, 'hi')}: ${note}` } : words;
