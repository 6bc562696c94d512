/**
 * Labels a translated text; translatedFrom is keyed by the source language, hi or en.
 */
export const translating = {
  translate: 'Translate',
  translatedFrom: { hi: 'Translated from Hindi by AI', en: 'Translated from English by AI' },
  showOriginal: 'Show original',
};
