/**
 * Exports an empty object; a lookup in it finds no text.
 */
export const verification = {};
