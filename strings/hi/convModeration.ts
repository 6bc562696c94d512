import type { convModeration as en } from '../en/convModeration';
import type { HindiOf } from '../HindiOf';

export const convModeration: HindiOf<typeof en> = {};
