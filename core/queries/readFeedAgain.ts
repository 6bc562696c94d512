import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';

/** A refresh reads so many of the newest messages again; what lies further back stays as it was. */
export const READ_AGAIN = 300;

/** Lists keep a row under the key that it had when it was sent. */
export function withKeysOf(known: readonly GroupMessage[], page: GroupFeedPage): GroupFeedPage {
  const keys = new Map(known.map(({ id, clientKey }) => [id, clientKey]));
  const keyed = (row: GroupMessage) => (keys.get(row.id) ? { ...row, clientKey: keys.get(row.id) } : row);
  return { ...page, messages: page.messages.map(keyed) };
}

/** A message whose deletion failed stands among the newest until the next read. */
const endOf = ({ messages }: GroupFeedPage) =>
  messages.reduce<GroupMessage | undefined>(
    (end, row) => (end && row.publishedAt! > end.publishedAt! ? end : row),
    undefined,
  );

/**
 * Reads a page of a feed once more, as far back as it reached. Live messages have made it longer than one
 * answer is, and a shorter page would take the rows from under someone who reads further up.
 */
export async function readFeedAgain(
  known: GroupFeedPage,
  fetchPage: (before?: string) => Promise<GroupFeedPage>,
  before?: string,
): Promise<GroupFeedPage> {
  const first = await fetchPage(before);
  const end = endOf(known)?.id;
  let { messages, nextBefore } = first;
  for (;;) {
    const last = messages.at(-1)?.id;
    const cut = messages.findIndex(({ id }) => id === end);
    const rest = known.messages.findIndex(({ id }) => id === last);
    if (cut >= 0 && last !== end && known.nextBefore) {
      messages = messages.slice(0, cut + 1);
      nextBefore = known.nextBefore;
    } else if (cut < 0 && rest >= 0 && nextBefore) {
      if (messages.length < READ_AGAIN) {
        const older = await fetchPage(nextBefore);
        messages = [...messages, ...older.messages];
        nextBefore = older.nextBefore;
        continue;
      }
      messages = [...messages, ...known.messages.slice(rest + 1)];
      nextBefore = known.nextBefore;
    }
    return { ...first, messages, nextBefore };
  }
}
