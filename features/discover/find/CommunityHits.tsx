/*
 * Draws found communities as a card of rows, in a compact form or a fuller one, and decides where
 * each row leads. Membership settles the path, the wording and what is loaded ahead. The press
 * handlers are shared by both kinds of row: touching a row starts the loading, and opening it goes
 * to the same path.
 */
import { useQueryClient } from '@tanstack/react-query';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import type { PublicCommunityHit } from '@/contract/search';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { prefetchFor } from '@/core/prefetch/prefetchFor';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { toHref } from '@/shell/toHref';

import { CommunityFindRow, ResultRow } from './communityRows';

interface CommunityHitsProps {
  hits: readonly PublicCommunityHit[];
  /** They answer a search, and leave room for what else it found. */
  compact?: boolean;
}

/** A row leads its members into the community, and everyone else to its public page. */
export function CommunityHits({ hits, compact = false }: CommunityHitsProps) {
  const { final1121WhatsOn: words, shell } = useStrings();
  const client = useQueryClient();
  const router = useWarmRouter();
  const mine = new Set(useMyCommunities().all.map(({ id }) => id));
  // Used for loading ahead as well as for opening, so the two cannot drift apart. The handle is
  // encoded because it becomes one segment of the path: a slash in it would turn into %2F and not
  // start a new segment.
  const pathOf = ({ id, handle }: PublicCommunityHit) =>
    mine.has(id) ? `/community/${id}` : `/discover/${encodeURIComponent(handle)}`;
  const presses = {
    onOpen: (item: PublicCommunityHit) => router.push(toHref(`/(app)${pathOf(item)}`)),
    onPressIn: (item: PublicCommunityHit) => {
      prefetchFor(client, pathOf(item), true);
      // Only those outside need the public page's data. With this staleTime, an answer less than
      // ten seconds old is used again, so repeated touches do not each send a request.
      if (!mine.has(item.id))
        void client.prefetchQuery({ ...publicCommunityQuery(item.handle), staleTime: 10_000 });
    },
  };
  // This has to come after the hooks, which must run in the same order on every render.
  if (!hits.length) return null;
  return (
    <Card kind="list" divided>
      {hits.map((item) => {
        const joined = mine.has(item.id);
        // A hidden count becomes an empty string, which the compact row filters out, so its meta
        // ends without a dangling dot.
        const members = item.memberCountHidden ? '' : shell.home.members(item.memberCount);
        const meta = item.creator.displayName;
        return compact ? (
          <ResultRow
            key={item.id}
            item={item}
            meta={[meta, members].filter(Boolean).join(' · ')}
            action={joined ? words.open : words.join}
            {...presses}
          />
        ) : (
          <CommunityFindRow
            key={item.id}
            item={item}
            meta={meta}
            members={members}
            joined={joined}
            {...presses}
          />
        );
      })}
    </Card>
  );
}
