import type { programs as en } from '../en/programs';
import type { HindiOf } from '../HindiOf';

export const programs: HindiOf<typeof en> = {};
