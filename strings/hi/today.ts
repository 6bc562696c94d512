import type { today as en } from '../en/today';
import type { HindiOf } from '../HindiOf';

export const today: HindiOf<typeof en> = {};
