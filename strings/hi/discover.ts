import type { discover as en } from '../en/discover';
import type { HindiOf } from '../HindiOf';

export const discover: HindiOf<typeof en> = {};
