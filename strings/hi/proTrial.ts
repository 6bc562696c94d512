import type { proTrial as en } from '../en/proTrial';
import type { HindiOf } from '../HindiOf';

export const proTrial: HindiOf<typeof en> = {};
