import type { joinGroup as en } from '../en/joinGroup';
import type { HindiOf } from '../HindiOf';

export const joinGroup: HindiOf<typeof en> = {};
