import { typedPaise } from '@/core/format/money';

/** The nearest whole; 0 for what is no number or below it. */
export const wholeOf = (text: string) => Math.max(0, Math.round(Number(text)) || 0);

export const paiseOf = (rupees: string) => typedPaise(rupees) ?? 0;

/** What is no price would be read as 0, which is a free ticket. */
export const hasNumber = (text: string) => typedPaise(text) !== null;
