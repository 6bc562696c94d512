import type { members as en } from '../en/members';
import type { HindiOf } from '../HindiOf';

export const members: HindiOf<typeof en> = {};
