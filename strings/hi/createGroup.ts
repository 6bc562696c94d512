/*
 * Keeps the Hindi counterpart of English createGroup, with no strings.
 */
import type { createGroup as en } from '../en/createGroup';
import type { HindiOf } from '../HindiOf';

export const createGroup: HindiOf<typeof en> = {};
