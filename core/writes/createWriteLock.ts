import { sameValue } from './sameValue';

/** The second tap of a thumb may be heard when the first has its answer already, but nothing is drawn yet. */
const MOMENT_MS = 400;

/**
 * Sends the same thing once at a time: who asks again while it is under way, or a moment after it went well, gets
 * the first answer. Other things go out side by side.
 */
export function createWriteLock() {
  const held = new Set<{ sent: unknown; answer: Promise<unknown> }>();
  return <Answer>(sent: unknown, send: () => Promise<Answer>): Promise<Answer> => {
    const before = [...held].find((write) => sameValue(write.sent, sent));
    if (before) return before.answer as Promise<Answer>;
    const write = { sent, answer: send() };
    held.add(write);
    const release = () => void held.delete(write);
    // A timer ends after the taps that came before it, however late they are handled.
    write.answer.then(() => setTimeout(release, MOMENT_MS), release);
    return write.answer;
  };
}
