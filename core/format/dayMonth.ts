import { type Moment, threeLetterMonths } from './shortDate';

/** "9 Mar", in the phone's own zone. */
export const dayMonth = (moment: Moment | Date, locale?: string | null) =>
  threeLetterMonths(
    new Date(moment).toLocaleDateString(locale === 'hi' ? 'hi-IN' : 'en-IN', {
      day: 'numeric',
      month: 'short',
    }),
  );
