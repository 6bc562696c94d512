import { toPaise } from '@/core/format/money';

export const wholeOf = (text: string) => Number(text.replace(/\D/g, ''));

export const wholeOrNull = (text: string) => (text.trim() ? wholeOf(text) : null);

export const dayOrNull = (text: string) => (/^\d{4}-\d\d-\d\d$/.test(text) ? text : null);

/** Sent as it is, such an amount would be nothing. */
export const isUnreadable = (rupees: string) => rupees.trim() !== '' && toPaise(rupees) === null;
