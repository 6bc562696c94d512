import type { earnings as en } from '../en/earnings';
import type { HindiOf } from '../HindiOf';

export const earnings: HindiOf<typeof en> = {};
