import type { convEvents as en } from '../en/convEvents';
import type { HindiOf } from '../HindiOf';

export const convEvents: HindiOf<typeof en> = {};
