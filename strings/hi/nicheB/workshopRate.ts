import type { workshopRate as en } from '../../en/nicheB/workshopRate';
import type { HindiOf } from '../../HindiOf';

export const workshopRate: HindiOf<typeof en> = {
  row: 'कैसा रहा?',
};
