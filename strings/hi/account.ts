import type { account as en } from '../en/account';
import type { HindiOf } from '../HindiOf';

export const account: HindiOf<typeof en> = {};
