import type { whatsOn as en } from '../en/whatsOn';
import type { HindiOf } from '../HindiOf';

export const whatsOn: HindiOf<typeof en> = {};
