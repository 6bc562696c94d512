/*
 * Combines the Hindi wording for building a course and for following its students.
 */
import { wManage08 } from './convCourses/wManage08';
import type { convCourses as en } from '../en/convCourses';
import type { HindiOf } from '../HindiOf';
import { manageSell43 } from './convCourses/manageSell43';

export const convCourses: HindiOf<typeof en> = {
  wManage08,
  manageSell43,
};
