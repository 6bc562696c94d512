import type { alerts as en } from '../en/alerts';
import type { HindiOf } from '../HindiOf';

export const alerts: HindiOf<typeof en> = {};
