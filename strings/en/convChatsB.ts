/*
 * Joins two groups of chat texts, keyed by their import names.
 */
import { chats09 } from './convChatsB/chats09';
import { manageSet06 } from './convChatsB/manageSet06';

export const convChatsB = { chats09, manageSet06 };
