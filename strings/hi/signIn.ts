import type { signIn as en } from '../en/signIn';
import type { HindiOf } from '../HindiOf';

export const signIn: HindiOf<typeof en> = {};
