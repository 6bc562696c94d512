/** The nearest whole; 0 for what is no number or below it. */
export const wholeOf = (text: string) => Math.max(0, Math.round(Number(text)) || 0);

export const paiseOf = (rupees: string) => Math.max(0, Math.round(Number(rupees) * 100) || 0);

/** A lone "." would be read as 0, which is a free ticket. */
export const hasNumber = (text: string) => /\d/.test(text);
