import type { p17Groups as en } from '../en/p17Groups';
import type { HindiOf } from '../HindiOf';

export const p17Groups: HindiOf<typeof en> = {};
