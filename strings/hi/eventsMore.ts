import type { eventsMore as en } from '../en/eventsMore';
import type { HindiOf } from '../HindiOf';

export const eventsMore: HindiOf<typeof en> = {};
