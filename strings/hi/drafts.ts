import type { drafts as en } from '../en/drafts';
import type { HindiOf } from '../HindiOf';

export const drafts: HindiOf<typeof en> = {};
