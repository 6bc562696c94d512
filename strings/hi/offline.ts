import type { offline as en } from '../en/offline';
import type { HindiOf } from '../HindiOf';

export const offline: HindiOf<typeof en> = {};
