import type { composer as en } from '../en/composer';
import type { HindiOf } from '../HindiOf';

export const composer: HindiOf<typeof en> = {
  message: 'मैसेज',
  send: 'भेजें',
};
