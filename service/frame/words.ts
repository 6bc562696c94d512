import type { LocaleCode } from '@/contract/account';
import { inHindi, type Said } from './inHindi';

/** A text with names or numbers in it, side by side in both languages. */
export type Both = Record<LocaleCode, string>;

/** What an alert says. */
export type Words = Said | Both;

export const say = (words: Words, locale: LocaleCode) =>
  typeof words === 'string' ? (locale === 'hi' ? inHindi(words) : words) : words[locale];

/** Names, and what people wrote themselves: the same in both languages. */
export function asWritten(...parts: string[]): Both {
  const text = parts.join(' · ');
  return { en: text, hi: text };
}

/** Our words, followed by somebody's own if there are any. */
export const withNote = (words: Words, note?: string | null): Words =>
  note ? { en: `${say(words, 'en')}: ${note}`, hi: `${say(words, 'hi')}: ${note}` } : words;
