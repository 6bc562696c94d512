import type { newLookMe as en } from '../en/newLookMe';
import type { HindiOf } from '../HindiOf';

export const newLookMe: HindiOf<typeof en> = {};
