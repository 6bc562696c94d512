/*
 * Keeps the Hindi counterpart of English convTests, which has no strings.
 */
import type { convTests as en } from '../en/convTests';
import type { HindiOf } from '../HindiOf';

export const convTests: HindiOf<typeof en> = {};
