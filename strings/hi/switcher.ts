/*
 * Exports the Hindi switcher object, which holds no entries of its own.
 */
import type { switcher as en } from '../en/switcher';
import type { HindiOf } from '../HindiOf';

export const switcher: HindiOf<typeof en> = {};
