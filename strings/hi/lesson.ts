import type { lesson as en } from '../en/lesson';
import type { HindiOf } from '../HindiOf';

export const lesson: HindiOf<typeof en> = {};
