import type { ConsultMessage } from '@/contract/consults';
import { isUnclear } from '@/core/api/isUnclear';

export type Said = { body: string } | { photoIds: string[] };

interface Line {
  /** What is on this phone. */
  known: () => readonly ConsultMessage[];
  read: () => Promise<readonly ConsultMessage[]>;
  post: (said: Said) => Promise<ConsultMessage>;
}

const says = (message: ConsultMessage, said: Said) =>
  message.fromMe &&
  ('body' in said ? message.body === said.body : message.photoIds.join() === said.photoIds.join());

/**
 * Sends one message after the other, in the order in which they were written. No answer is no refusal: such a
 * message is looked for at once, and again before the same goes out once more.
 */
export function createSpeaker({ known, read, post }: Line) {
  const lost: { said: Said; before: Set<string> }[] = [];
  let last: Promise<unknown> = Promise.resolve();

  async function say(said: Said) {
    const find = (messages: readonly ConsultMessage[], before: Set<string>) =>
      messages.find((message) => !before.has(message.id) && says(message, said));
    const earlier = lost.find((each) => JSON.stringify(each.said) === JSON.stringify(said));
    if (earlier) {
      const arrived = find(await read(), earlier.before);
      lost.splice(lost.indexOf(earlier), 1);
      if (arrived) return arrived;
    }
    const before = new Set(known().map(({ id }) => id));
    try {
      return await post(said);
    } catch (error) {
      if (!isUnclear(error)) throw error;
      const arrived = find(await read().catch(() => []), before);
      if (arrived) return arrived;
      lost.push({ said, before });
      throw error;
    }
  }

  return (said: Said) => {
    const next = last.then(() => say(said));
    last = next.catch(() => undefined);
    return next;
  };
}
