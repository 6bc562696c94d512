import { manageSell43 } from './convCourses/manageSell43';

export const convCourses = {
  manageSell43,
};
