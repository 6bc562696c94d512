/*
 * Joins two groups of course texts, keyed by their import names.
 */
import { wManage08 } from './convCourses/wManage08';
import { manageSell43 } from './convCourses/manageSell43';

export const convCourses = {
  wManage08,
  manageSell43,
};
