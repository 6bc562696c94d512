/**
 * One label, placed in the p25 group of nicheB.
 */
export const promptsAndVersions = 'Prompts and versions';
