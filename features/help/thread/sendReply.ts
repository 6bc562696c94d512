import { hashKey, type QueryClient } from '@tanstack/react-query';

import type { NewTicketMessage, SupportTicket, TicketMessage } from '@/contract/help';
import { isUnclear } from '@/core/api/isUnclear';
import { accountNow } from '@/core/cache/sessionOwner';
import type { KeyOf } from '@/core/cache/typedKey';

interface Way {
  key: KeyOf<SupportTicket>;
  /** Who writes. */
  author: TicketMessage['authorKind'];
  /** When the request was last changed, for a place that shows none of its messages. */
  knownUntil?: string;
  /** Reads the request past the cache. */
  read: () => Promise<SupportTicket>;
  post: () => Promise<TicketMessage>;
}

/** Replies that got no answer and were not found either, with the messages that stood there before. */
const inDoubt = new Map<string, ReadonlySet<string>>();
/** Messages that a reply has taken for its own: of two like ones, one may have failed. */
const claimed = new Set<string>();

/** Sends a reply. No answer is no refusal: it is looked for first, and again before the same words go out once more. */
export async function sendReply(client: QueryClient, reply: NewTicketMessage, way: Way) {
  const { body, attachments } = reply;
  const words = hashKey([accountNow(), way.key, body, attachments]);
  const before =
    inDoubt.get(words) ?? new Set(client.getQueryData<SupportTicket>(way.key)?.messages?.map(({ id }) => id));
  const arrived = async () =>
    (await way.read()).messages?.find(
      (message) =>
        !before.has(message.id) &&
        !(way.knownUntil && message.createdAt <= way.knownUntil) &&
        !claimed.has(message.id) &&
        message.authorKind === way.author &&
        message.body === body &&
        message.attachments.join() === attachments.join(),
    );
  const settled = (message: TicketMessage) => {
    inDoubt.delete(words);
    claimed.add(message.id);
    return message;
  };
  try {
    return settled((inDoubt.has(words) && (await arrived())) || (await way.post()));
  } catch (error) {
    if (!isUnclear(error)) throw error;
    const message = await arrived().catch(() => undefined);
    if (message) return settled(message);
    inDoubt.set(words, before);
    throw error;
  }
}
