export const SAME_COMMENT_MS = 10_000;

export interface LastSend {
  body: string;
  replyToId: string | null;
  /** When it was sent, not when it was answered. */
  at: number;
}

/** The same words to the same comment once more: a finger that pressed twice. */
export const isRepeatSend = (last: LastSend | null, body: string, replyToId: string | null, at: number) =>
  last !== null && last.body === body && last.replyToId === replyToId && at - last.at < SAME_COMMENT_MS;
