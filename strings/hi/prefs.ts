import type { prefs as en } from '../en/prefs';
import type { HindiOf } from '../HindiOf';

export const prefs: HindiOf<typeof en> = {};
