import { displayClock } from '@/core/locale/displayClock';

import { type Moment, threeLetterMonths } from './shortDate';

/** "Mar 2026" */
export const monthSince = (moment: Moment) =>
  threeLetterMonths(
    new Date(moment).toLocaleDateString(displayClock()?.dateLocale ?? 'en-IN', {
      month: 'short',
      year: 'numeric',
    }),
  );
