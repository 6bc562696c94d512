import type { event as en } from '../en/event';
import type { HindiOf } from '../HindiOf';

export const event: HindiOf<typeof en> = {
  online: 'ऑनलाइन',
  ofLeft: (_unit, capacity) => `बाकी, कुल ${capacity}`,
};
