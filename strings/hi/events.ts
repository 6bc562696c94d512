import type { events as en } from '../en/events';
import type { HindiOf } from '../HindiOf';

export const events: HindiOf<typeof en> = {};
