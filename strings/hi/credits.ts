import type { credits as en } from '../en/credits';
import type { HindiOf } from '../HindiOf';

export const credits: HindiOf<typeof en> = {};
