/*
 * Exports the Hindi subs object, which holds no entries of its own.
 */
import type { subs as en } from '../en/subs';
import type { HindiOf } from '../HindiOf';

export const subs: HindiOf<typeof en> = {};
