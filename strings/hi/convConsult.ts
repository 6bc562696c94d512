/*
 * Joins the Hindi consultation chat and booking wording into one object checked against English.
 */
import { chat } from './convConsult/chat';
import type { convConsult as en } from '../en/convConsult';
import type { HindiOf } from '../HindiOf';
import { tBuy01 } from './convConsult/tBuy01';

export const convConsult: HindiOf<typeof en> = { tBuy01, chat };
