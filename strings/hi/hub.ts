import type { hub as en } from '../en/hub';
import type { HindiOf } from '../HindiOf';

export const hub: HindiOf<typeof en> = {};
