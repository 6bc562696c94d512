import type { shareKit as en } from '../en/shareKit';
import type { HindiOf } from '../HindiOf';

export const shareKit: HindiOf<typeof en> = {};
