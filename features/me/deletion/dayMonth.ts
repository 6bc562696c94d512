import { threeLetterMonths } from '@/core/format/shortDate';

/** "5 Mar", or as Hindi writes it. */
export const dayMonth = (date: string | number, locale?: string | null) =>
  threeLetterMonths(
    new Date(date).toLocaleDateString(locale === 'hi' ? 'hi-IN' : 'en-IN', {
      day: 'numeric',
      month: 'short',
    }),
  );
