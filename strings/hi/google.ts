import type { google as en } from '../en/google';
import type { HindiOf } from '../HindiOf';

export const google: HindiOf<typeof en> = {};
