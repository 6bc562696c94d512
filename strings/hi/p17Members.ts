import type { p17Members as en } from '../en/p17Members';
import type { HindiOf } from '../HindiOf';

export const p17Members: HindiOf<typeof en> = {};
