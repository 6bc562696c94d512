import type { tabs as en } from '../en/tabs';
import type { HindiOf } from '../HindiOf';

export const tabs: HindiOf<typeof en> = {};
