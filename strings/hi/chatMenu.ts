import type { chatMenu as en } from '../en/chatMenu';
import type { HindiOf } from '../HindiOf';

export const chatMenu: HindiOf<typeof en> = {};
