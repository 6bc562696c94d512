import type { p17Selling as en } from '../en/p17Selling';
import type { HindiOf } from '../HindiOf';

export const p17Selling: HindiOf<typeof en> = {};
