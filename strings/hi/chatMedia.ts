import type { chatMedia as en } from '../en/chatMedia';
import type { HindiOf } from '../HindiOf';

export const chatMedia: HindiOf<typeof en> = {};
