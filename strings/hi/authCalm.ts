import type { authCalm as en } from '../en/authCalm';
import type { HindiOf } from '../HindiOf';

export const authCalm: HindiOf<typeof en> = {};
