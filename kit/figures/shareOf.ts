/** A part of the whole, from 0 to 1, whatever was counted. */
export const shareOf = (value: number) => Math.min(1, Math.max(0, value || 0));
