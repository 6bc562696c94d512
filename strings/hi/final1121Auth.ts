import type { final1121Auth as en } from '../en/final1121Auth';
import type { HindiOf } from '../HindiOf';

export const final1121Auth: HindiOf<typeof en> = {};
