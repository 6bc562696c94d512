import { toPaise } from '@/core/format/money';

export const wholeOf = (text: string) => Number(text.replace(/\D/g, ''));

export const wholeOrNull = (text: string) => (text.trim() ? wholeOf(text) : null);

interface Pieces {
  /** How many there were when the form showed them. */
  seen: number;
  typed: number;
  now: number;
}

/** What is left to sell of what was typed: pieces go on selling until it is saved. */
export const leftOf = ({ seen, typed, now }: Pieces) =>
  // Nobody typed it, or an earlier try has arrived.
  typed === seen || typed === now ? now : Math.max(0, typed - Math.max(0, seen - now));

export const dayOrNull = (text: string) => (/^\d{4}-\d\d-\d\d$/.test(text) ? text : null);

/** Sent as it is, such an amount would be nothing. */
export const isUnreadable = (rupees: string) => rupees.trim() !== '' && toPaise(rupees) === null;
