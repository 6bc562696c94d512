import type { about as en } from '../en/about';
import type { HindiOf } from '../HindiOf';

export const about: HindiOf<typeof en> = {};
