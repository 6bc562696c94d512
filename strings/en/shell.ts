/**
 * Exports an empty object, so a key read from it is undefined.
 */
export const shell = {};
