import type { shareTextNL as en } from '../en/shareTextNL';
import type { HindiOf } from '../HindiOf';

export const shareTextNL: HindiOf<typeof en> = {};
