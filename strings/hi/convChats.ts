import type { convChats as en } from '../en/convChats';
import type { HindiOf } from '../HindiOf';

export const convChats: HindiOf<typeof en> = {};
