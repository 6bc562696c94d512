import type { hubV8C as en } from '../../en/offers/hubV8C';
import type { HindiOf } from '../../HindiOf';

export const hubV8C: HindiOf<typeof en> = {
  more: (count) => `+${count} और`,
};
