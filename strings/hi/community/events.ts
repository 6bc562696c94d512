import type { events as en } from '../../en/community/events';
import type { HindiOf } from '../../HindiOf';

export const events: HindiOf<typeof en> = { hostEventOne: 'इस इवेंट के होस्ट हैं', ask: (name) => `${name} से पूछें` };
