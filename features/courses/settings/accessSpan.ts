/**
 * Decides which limit settingsBody sends: 'days' or 'date' sends its own and null for the other,
 * 'forever' null for both.
 */
export type CourseExpiryMode = 'forever' | 'days' | 'date';
