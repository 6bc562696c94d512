import type { creatorRecord as en } from '../../en/community/creatorRecord';
import type { HindiOf } from '../../HindiOf';

export const creatorRecord: HindiOf<typeof en> = {
  years: (count) => `${count} साल का अनुभव`,
  yearsTeaching: (count) => `${count} साल से पढ़ा रहे हैं`,
};
