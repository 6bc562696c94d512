import { indiaClock } from './indiaClock';
import type { Moment } from './shortDate';

/** "6:00 pm", in India. */
export const clockFull = (moment: Moment) =>
  Number.isNaN(new Date(moment).getTime()) ? '' : indiaClock(moment);
