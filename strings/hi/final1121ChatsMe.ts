import type { final1121ChatsMe as en } from '../en/final1121ChatsMe';
import type { HindiOf } from '../HindiOf';

export const final1121ChatsMe: HindiOf<typeof en> = {};
