import type { credentials as en } from '../en/credentials';
import type { HindiOf } from '../HindiOf';

export const credentials: HindiOf<typeof en> = {};
