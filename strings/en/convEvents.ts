/**
 * Exports an object without keys, so no text is read through it.
 */
export const convEvents = {};
