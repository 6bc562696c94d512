import type { polishR as en } from '../en/polishR';
import type { HindiOf } from '../HindiOf';

export const polishR: HindiOf<typeof en> = {};
