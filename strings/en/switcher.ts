/**
 * Exports an empty object, so it contributes no wording.
 */
export const switcher = {};
