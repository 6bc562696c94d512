/** The app and the platform remember the key of a message for so long. */
export const KEY_DAYS = 30;
