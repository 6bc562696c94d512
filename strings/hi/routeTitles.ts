import type { routeTitles as en } from '../en/routeTitles';
import type { HindiOf } from '../HindiOf';

export const routeTitles: HindiOf<typeof en> = {
  moderation: 'मॉडरेशन',
  manage: 'सभी टूल',
  market: 'दुकान',
};
