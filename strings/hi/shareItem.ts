import type { shareItem as en } from '../en/shareItem';
import type { HindiOf } from '../HindiOf';

export const shareItem: HindiOf<typeof en> = {};
