import type { courses as en } from '../en/courses';
import type { HindiOf } from '../HindiOf';

export const courses: HindiOf<typeof en> = {};
