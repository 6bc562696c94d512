/** Counts in pills and badges never grow past two digits. */
export const countLabel = (count: number) => (count > 99 ? '99+' : String(count));
