/**
 * Exports an empty object, so there is no text to read here.
 */
export const storage = {};
