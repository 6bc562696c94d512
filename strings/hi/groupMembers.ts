import type { groupMembers as en } from '../en/groupMembers';
import type { HindiOf } from '../HindiOf';

export const groupMembers: HindiOf<typeof en> = {};
