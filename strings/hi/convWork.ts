import type { convWork as en } from '../en/convWork';
import type { HindiOf } from '../HindiOf';

export const convWork: HindiOf<typeof en> = {};
