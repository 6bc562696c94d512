/** The age that a child reaches this year for whom a parent joins a class: many are eighteen or more before they leave school. */
export const OLDEST_CHILD = 20;
