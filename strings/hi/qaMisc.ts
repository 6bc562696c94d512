import type { qaMisc as en } from '../en/qaMisc';
import type { HindiOf } from '../HindiOf';

export const qaMisc: HindiOf<typeof en> = {};
