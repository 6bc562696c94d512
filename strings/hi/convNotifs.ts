import type { convNotifs as en } from '../en/convNotifs';
import type { HindiOf } from '../HindiOf';

export const convNotifs: HindiOf<typeof en> = {};
