/*
 * Joins the consult page and consult chat texts in one export.
 */
import { chat } from './convConsult/chat';
import { tBuy01 } from './convConsult/tBuy01';

export const convConsult = { tBuy01, chat };
