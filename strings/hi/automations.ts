import type { automations as en } from '../en/automations';
import type { HindiOf } from '../HindiOf';

export const automations: HindiOf<typeof en> = {};
