import type { yourDay as en } from '../en/yourDay';
import type { HindiOf } from '../HindiOf';

export const yourDay: HindiOf<typeof en> = {};
