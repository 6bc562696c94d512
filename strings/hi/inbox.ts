import type { inbox as en } from '../en/inbox';
import type { HindiOf } from '../HindiOf';

export const inbox: HindiOf<typeof en> = {};
