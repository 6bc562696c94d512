import type { hubV7B as en } from '../../en/offers/hubV7B';
import type { HindiOf } from '../../HindiOf';

export const hubV7B: HindiOf<typeof en> = {
  dayN: (day) => `दिन ${day}`,
};
