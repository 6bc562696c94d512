import type { group as en } from '../en/group';
import type { HindiOf } from '../HindiOf';

export const group: HindiOf<typeof en> = {};
