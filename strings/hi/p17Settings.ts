import type { p17Settings as en } from '../en/p17Settings';
import type { HindiOf } from '../HindiOf';

export const p17Settings: HindiOf<typeof en> = {};
