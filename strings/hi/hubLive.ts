import type { hubLive as en } from '../en/hubLive';
import type { HindiOf } from '../HindiOf';

export const hubLive: HindiOf<typeof en> = {};
