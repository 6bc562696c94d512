import type { chatOrder as en } from '../en/chatOrder';
import type { HindiOf } from '../HindiOf';

export const chatOrder: HindiOf<typeof en> = {
  unread: 'नए मैसेज',
};
