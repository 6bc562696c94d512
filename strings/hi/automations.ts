import type { automations as en } from '../en/automations';
import type { HindiOf } from '../HindiOf';
import { atRisk } from './automations/atRisk';

export const automations: HindiOf<typeof en> = { atRisk, quote: (text) => `“${text}”` };
