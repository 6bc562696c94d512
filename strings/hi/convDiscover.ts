import type { convDiscover as en } from '../en/convDiscover';
import type { HindiOf } from '../HindiOf';

export const convDiscover: HindiOf<typeof en> = {};
