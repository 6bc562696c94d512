import { looksHindi } from '../ai/looksHindi';

export type PostLanguage = 'en' | 'hi';

export const languageOf = (text: string): PostLanguage => (looksHindi(text) ? 'hi' : 'en');

/**
 * Whether a text is in another language than the reader's. Null: posts are not translated for this reader.
 * Signs and numbers alone are the same in both.
 */
export const isForeign = (text: string, reader: PostLanguage | null) =>
  reader !== null && /\p{L}/u.test(text) && languageOf(text.trim()) !== reader;
