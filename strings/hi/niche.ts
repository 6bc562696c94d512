import type { niche as en } from '../en/niche';
import type { HindiOf } from '../HindiOf';

export const niche: HindiOf<typeof en> = {};
