/*
 * Lists the user's other communities that have members waiting, each row leading to that
 * community's drafts. It runs the same waiting query per community as the main queue, so the two
 * share cache entries.
 */
import { useQueries } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useMyInboxes } from '@/core/communities/useMyInboxes';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { logoOf } from '@/shell/communities/communityLook';

import { draftsHref } from '../inboxHrefs';
import { waitingQuery } from './queue';

/** The way to members who wait in my other communities. */
export function OtherQueues({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { chats } = useStrings().shell;
  const others = useMyInboxes().filter(({ id }) => id !== communityId);
  // Results come back in the order of the queries, so queues[at] below belongs to others[at].
  // Filtering or sorting one without the other would put counts on the wrong community.
  const queues = useQueries({ queries: others.map(({ id }) => waitingQuery(id)) });
  const waiting = others.flatMap((community, at) => {
    // A queue still loading, or failed without data, counts as zero and its row is left out.
    const count = queues[at]?.data?.length ?? 0;
    return count > 0 ? { community, count } : [];
  });
  if (!waiting.length) return null;
  return (
    <Card kind="list" divided>
      {waiting.map(({ community, count }) => (
        <Row
          key={community.id}
          chevron
          leading={<Logo name={community.name} uri={logoOf(community)} size={34} />}
          title={community.name}
          meta={chats.aiDraftsReady(count)}
          onPress={() => router.push(draftsHref(community.id))}
        />
      ))}
    </Card>
  );
}
