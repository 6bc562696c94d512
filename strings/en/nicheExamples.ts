/**
 * An empty object: it supplies no wording at present.
 */
export const nicheExamples = {};
