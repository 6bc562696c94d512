import type { chat as en } from '../en/chat';
import type { HindiOf } from '../HindiOf';

export const chat: HindiOf<typeof en> = {};
