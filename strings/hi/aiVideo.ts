import type { aiVideo as en } from '../en/aiVideo';
import type { HindiOf } from '../HindiOf';

export const aiVideo: HindiOf<typeof en> = {};
