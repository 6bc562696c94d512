import type { profile as en } from '../en/profile';
import type { HindiOf } from '../HindiOf';

export const profile: HindiOf<typeof en> = {};
