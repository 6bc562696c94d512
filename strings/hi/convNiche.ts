import type { convNiche as en } from '../en/convNiche';
import type { HindiOf } from '../HindiOf';

export const convNiche: HindiOf<typeof en> = {};
