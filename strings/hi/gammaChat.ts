import type { gammaChat as en } from '../en/gammaChat';
import type { HindiOf } from '../HindiOf';

export const gammaChat: HindiOf<typeof en> = {};
