import { looksHindi } from '../ai/looksHindi';

export type PostLanguage = 'en' | 'hi';

export const languageOf = (text: string): PostLanguage => (looksHindi(text) ? 'hi' : 'en');

/** Whether a text is in another language than the reader's. Null: posts are not translated for this reader. */
export function isForeign(text: string, reader: PostLanguage | null) {
  const words = text.trim();
  return reader !== null && words !== '' && languageOf(words) !== reader;
}
