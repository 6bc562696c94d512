import type { team as en } from '../en/team';
import type { HindiOf } from '../HindiOf';

export const team: HindiOf<typeof en> = {};
