import type { homeChats as en } from '../en/homeChats';
import type { HindiOf } from '../HindiOf';

export const homeChats: HindiOf<typeof en> = {};
