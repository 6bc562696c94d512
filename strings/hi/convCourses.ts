import type { convCourses as en } from '../en/convCourses';
import type { HindiOf } from '../HindiOf';

export const convCourses: HindiOf<typeof en> = {};
