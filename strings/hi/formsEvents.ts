import type { formsEvents as en } from '../en/formsEvents';
import type { HindiOf } from '../HindiOf';

export const formsEvents: HindiOf<typeof en> = {};
