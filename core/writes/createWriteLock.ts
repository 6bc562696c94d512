import { isPlain, sameValue } from './sameValue';

/** The second tap of a thumb may be heard when the first has its answer already, but nothing is drawn yet. */
const MOMENT_MS = 400;

/** What a write is about: of a switch the same, whichever way it goes. */
const subjectOf = (sent: unknown): unknown =>
  typeof sent === 'object' && sent && isPlain(sent)
    ? Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, subjectOf(value)]))
    : typeof sent === 'boolean' || sent;

/**
 * Sends the same thing once at a time: who asks again while it is under way, or a moment after it went well, gets
 * the first answer. Other things go out side by side; on, off and on again are three, and so is what was answered
 * already before something else was sent.
 */
export function createWriteLock() {
  const held = new Set<{ sent: unknown; answer: Promise<unknown>; isAnswered: boolean }>();
  return <Answer>(sent: unknown, send: () => Promise<Answer>): Promise<Answer> => {
    const before = [...held].findLast((write) => sameValue(subjectOf(write.sent), subjectOf(sent)));
    if (before && sameValue(before.sent, sent)) return before.answer as Promise<Answer>;
    for (const earlier of held) if (earlier.isAnswered) held.delete(earlier);
    const write = { sent, answer: send(), isAnswered: false };
    held.add(write);
    const release = () => void held.delete(write);
    write.answer.then(() => {
      write.isAnswered = true;
      // A timer ends after the taps that came before it, however late they are handled.
      setTimeout(release, MOMENT_MS);
    }, release);
    return write.answer;
  };
}
