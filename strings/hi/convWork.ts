/*
 * Exposes the Hindi buyMto12 strings under the key that English convWork uses.
 */
import type { convWork as en } from '../en/convWork';
import type { HindiOf } from '../HindiOf';
import { buyMto12 } from './convWork/buyMto12';

export const convWork: HindiOf<typeof en> = { buyMto12 };
