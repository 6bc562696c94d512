import type { final1121Manage as en } from '../en/final1121Manage';
import type { HindiOf } from '../HindiOf';

export const final1121Manage: HindiOf<typeof en> = {};
