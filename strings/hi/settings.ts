import type { settings as en } from '../en/settings';
import type { HindiOf } from '../HindiOf';

export const settings: HindiOf<typeof en> = {};
