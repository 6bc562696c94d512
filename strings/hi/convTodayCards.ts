import type { convTodayCards as en } from '../en/convTodayCards';
import type { HindiOf } from '../HindiOf';

export const convTodayCards: HindiOf<typeof en> = {};
