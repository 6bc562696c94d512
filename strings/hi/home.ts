import type { home as en } from '../en/home';
import type { HindiOf } from '../HindiOf';

export const home: HindiOf<typeof en> = {};
