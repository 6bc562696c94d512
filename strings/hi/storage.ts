import type { storage as en } from '../en/storage';
import type { HindiOf } from '../HindiOf';

export const storage: HindiOf<typeof en> = {};
