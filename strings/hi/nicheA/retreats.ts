import type { retreats as en } from '../../en/nicheA/retreats';
import type { HindiOf } from '../../HindiOf';

export const retreats: HindiOf<typeof en> = {
  title: 'रिट्रीट',
};
