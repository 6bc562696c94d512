import type { groupSettings as en } from '../en/groupSettings';
import type { HindiOf } from '../HindiOf';

export const groupSettings: HindiOf<typeof en> = {};
