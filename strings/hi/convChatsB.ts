/*
 * Gathers the Hindi message settings and media storage wording under one typed object.
 */
import type { convChatsB as en } from '../en/convChatsB';
import type { HindiOf } from '../HindiOf';
import { chats09 } from './convChatsB/chats09';
import { manageSet06 } from './convChatsB/manageSet06';

export const convChatsB: HindiOf<typeof en> = { chats09, manageSet06 };
