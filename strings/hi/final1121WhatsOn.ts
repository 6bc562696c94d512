import type { final1121WhatsOn as en } from '../en/final1121WhatsOn';
import type { HindiOf } from '../HindiOf';

export const final1121WhatsOn: HindiOf<typeof en> = {};
