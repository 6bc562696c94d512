import { KEY_DAYS } from '@/contract/agreed/keyDays';

import type { Person } from '../world/Person';
import { keptFor } from './keptFor';
import type { Reply } from './Reply';

/*
 * The app sends what people say under a key. Each key of a writer is taken once: when an answer got lost, the same write
 * comes again and is answered as before. The key goes back to its writer alone, since it would link two aliases.
 */

interface Kept {
  /** By key. */
  answers: Map<string, { reply: Reply; at: number }>;
  /** By message. */
  keys: Map<string, string>;
}

const keptOf = keptFor((_writer: Person): Kept => ({ answers: new Map(), keys: new Map() }));

export function clientKeyIn(body: unknown): string | undefined {
  const { clientKey } = (body ?? {}) as { clientKey?: unknown };
  return typeof clientKey === 'string' ? clientKey : undefined;
}

export function earlierAnswer(writer: Person, key: string) {
  const { answers } = keptOf(writer);
  const earlier = answers.get(key);
  if (earlier && earlier.at > Date.now() - KEY_DAYS * 86_400_000) return earlier.reply;
  answers.delete(key);
  return undefined;
}

export const keepAnswer = (writer: Person, key: string, reply: Reply) =>
  void keptOf(writer).answers.set(key, { reply, at: Date.now() });

/** Notes under which key a message came, before anybody hears of it. */
export function noteKey(writer: Person, messageId: string, body: unknown) {
  const key = clientKeyIn(body);
  if (key) keptOf(writer).keys.set(messageId, key);
}

/** What a reader gets with a message: its key, if they wrote it. */
export function ownKey(reader: Person | null, messageId: string): { clientKey?: string } {
  const clientKey = reader ? keptOf(reader).keys.get(messageId) : undefined;
  return clientKey ? { clientKey } : {};
}
