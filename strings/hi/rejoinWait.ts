import type { rejoinWait as en } from '../en/rejoinWait';
import type { HindiOf } from '../HindiOf';

export const rejoinWait: HindiOf<typeof en> = {};
