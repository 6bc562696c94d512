import type { aiReply as en } from '../en/aiReply';
import type { HindiOf } from '../HindiOf';

export const aiReply: HindiOf<typeof en> = {};
