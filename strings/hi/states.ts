import type { states as en } from '../en/states';
import type { HindiOf } from '../HindiOf';

export const states: HindiOf<typeof en> = {};
