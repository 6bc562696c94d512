import type { creatorMenu as en } from '../en/creatorMenu';
import type { HindiOf } from '../HindiOf';

export const creatorMenu: HindiOf<typeof en> = {};
