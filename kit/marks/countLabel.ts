/** Counts in pills and badges never grow past two digits. */
export const countLabel = (count: number, most = 99) => (count > most ? `${most}+` : String(count));
