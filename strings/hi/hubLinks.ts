import type { hubLinks as en } from '../en/hubLinks';
import type { HindiOf } from '../HindiOf';

export const hubLinks: HindiOf<typeof en> = {
  viewProfile: 'प्रोफ़ाइल देखें',
};
