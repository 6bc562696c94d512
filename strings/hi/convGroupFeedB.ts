import type { convGroupFeedB as en } from '../en/convGroupFeedB';
import type { HindiOf } from '../HindiOf';

export const convGroupFeedB: HindiOf<typeof en> = {};
