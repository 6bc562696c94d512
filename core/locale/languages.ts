const ENGLISH = {
  hi: 'Hindi',
  en: 'English',
  bn: 'Bengali',
  ta: 'Tamil',
  te: 'Telugu',
  mr: 'Marathi',
  gu: 'Gujarati',
  kn: 'Kannada',
  ml: 'Malayalam',
  pa: 'Punjabi',
  or: 'Odia',
  ur: 'Urdu',
  as: 'Assamese',
};

const HINDI: Record<keyof typeof ENGLISH, string> = {
  hi: 'हिंदी',
  en: 'अंग्रेज़ी',
  bn: 'बांग्ला',
  ta: 'तमिल',
  te: 'तेलुगु',
  mr: 'मराठी',
  gu: 'गुजराती',
  kn: 'कन्नड़',
  ml: 'मलयालम',
  pa: 'पंजाबी',
  or: 'ओड़िया',
  ur: 'उर्दू',
  as: 'असमिया',
};

/** The languages people post, teach and talk in, in the order of every list of them. */
export const LANGUAGE_CODES: readonly string[] = Object.keys(ENGLISH);

/** Those that something can be offered in, in the order of the choice. */
export const AVAILABLE_LANGUAGES = ['en', 'hi'] as const;

const inHindi = (locale?: string | null) => /^hi/i.test(locale ?? '');

export function languageName(code: string, locale?: string | null): string {
  const names: Readonly<Record<string, string>> = inHindi(locale) ? HINDI : ENGLISH;
  const known = code.toLowerCase();
  return (Object.hasOwn(names, known) && names[known]) || code;
}

/** "Tamil, Telugu and Kannada" */
export function languageNames(codes?: readonly string[] | null, locale?: string | null): string {
  const names = (codes ?? []).filter(Boolean).map((code) => languageName(code, locale));
  const last = names.pop();
  if (last === undefined) return '';
  return names.length ? `${names.join(', ')}${inHindi(locale) ? ' और ' : ' and '}${last}` : last;
}
