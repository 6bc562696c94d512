/**
 * Exports an empty object with no keys of its own.
 */
export const subs = {};
