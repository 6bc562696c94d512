import type { dayRing as en } from '../en/dayRing';
import type { HindiOf } from '../HindiOf';

export const dayRing: HindiOf<typeof en> = {
  day: 'दिन',
  of: (days) => `/ ${days}`,
  a11y: (day, days) => `दिन ${day} / ${days}`,
};
