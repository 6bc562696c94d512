export const convCourses = {};
