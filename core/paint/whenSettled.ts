import type { createGateBook } from './gateBook';

export const FIRST_PAINT_MAX_MS = 6000;
export const FIRST_PAINT_RESTORED_MAX_MS = 500;
export const FIRST_PAINT_CONFIRM_MS = 34;

type Book = Pick<ReturnType<typeof createGateBook>, 'waiting' | 'fromDisk'>;

/**
 * Calls back when nothing holds the screen back any more. An answer often leads to the next question, so calm
 * must last for a moment, except where everything was there from the start.
 */
export function whenSettled(book: Book, done: () => void, longestMs = FIRST_PAINT_MAX_MS) {
  const startedAt = Date.now();
  let calm = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = () => {
    const longest = book.fromDisk() ? FIRST_PAINT_RESTORED_MAX_MS : longestMs;
    const settled = book.waiting().length === 0;
    if ((settled && calm) || Date.now() - startedAt >= longest) {
      done();
      return;
    }
    calm = settled;
    timer = setTimeout(look, FIRST_PAINT_CONFIRM_MS);
  };
  look();
  return () => clearTimeout(timer);
}
