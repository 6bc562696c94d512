import { indiaWallClock } from '@/contract/agreed/indiaDates';

import { type Moment, clockText } from './shortDate';

/** The clock in India, wherever the phone is: it goes with day words that are India's. */
export function indiaClock(moment: Moment) {
  const wall = new Date(indiaWallClock(new Date(moment).getTime()));
  return clockText(wall.getUTCHours(), wall.getUTCMinutes());
}
