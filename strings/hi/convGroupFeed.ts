import type { convGroupFeed as en } from '../en/convGroupFeed';
import type { HindiOf } from '../HindiOf';

export const convGroupFeed: HindiOf<typeof en> = {};
