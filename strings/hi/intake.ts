import type { intake as en } from '../en/intake';
import type { HindiOf } from '../HindiOf';

export const intake: HindiOf<typeof en> = {};
