import type { password as en } from '../en/password';
import type { HindiOf } from '../HindiOf';

export const password: HindiOf<typeof en> = {};
