import { dateParts } from './dates/dayWords';
import { type Moment, threeLetterMonths } from './shortDate';

/** "Mar 2026" */
export const monthSince = (moment: Moment) =>
  threeLetterMonths(dateParts(moment, { month: 'short', year: 'numeric' }));
