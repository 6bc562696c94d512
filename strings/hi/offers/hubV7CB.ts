import type { hubV7CB as en } from '../../en/offers/hubV7CB';
import type { HindiOf } from '../../HindiOf';

export const hubV7CB: HindiOf<typeof en> = {
  liveNow: 'अभी लाइव',
};
