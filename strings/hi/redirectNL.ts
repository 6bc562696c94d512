import type { redirectNL as en } from '../en/redirectNL';
import type { HindiOf } from '../HindiOf';

export const redirectNL: HindiOf<typeof en> = {};
