/*
 * Lists a community's giveaways and leads to the page of each one and to the form for a new one.
 * The rows come from one query, and each is judged against the same moment `now`, so whether a
 * giveaway still runs depends on its end as well as on its status. Tapping a row opens its own
 * page; nothing is changed from here except by way of those pages.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { GiveawayInfo } from '@/contract/giveaways';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { giveawaysQuery } from '@/core/queries/giveaways';
import { isShareable } from '@/features/share/isShareable';
import { RowShare } from '@/features/share/RowShare';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

/** The giveaways that a community runs and ran. */
export function GiveawaysTool({ communityId }: { communityId: string }) {
  const router = useRouter();
  const {
    growth: { giveaway: words },
    community,
  } = useStrings();
  const query = useQuery(giveawaysQuery(communityId));
  const share = useShareItem(communityId);
  const now = useNow();
  // Empty while the query has no data, so loading, failing and truly having none all lead to
  // `ListState` below, which gets the query to tell them apart.
  const all = query.data ?? [];
  const page = `/community/${communityId}/growth/giveaways`;
  const add = () => router.push(toHref(`${page}/new`));
  const row = ({ id, title, endsAt, totalEntries, status }: GiveawayInfo) => {
    const isOpen = status === 'open';
    // The status can still be open after the end has passed. An open giveaway that ended an hour
    // ago is not running: it gets the gold tag, the ended wording and no share button. A cancelled
    // one shows neither tag nor date.
    const running = isOpen && Date.parse(endsAt) > now;
    const when = running ? words.endsLower(shortDate(endsAt)) : words.endedLower(shortDate(endsAt));
    return (
      <Row
        key={id}
        chevron
        wrap
        title={title}
        meta={dotted(status === 'cancelled' ? community.give.cancelled : when, words.entries(totalEntries))}
        right={
          <>
            {running ? <Tag tone="mint" label={words.openTag} /> : null}
            {isOpen && !running ? <Tag tone="gold" label={words.drawTag} /> : null}
            {running && share && isShareable('giveaway', status) ? (
              <RowShare label={title} onPress={() => void share({ slug: 'giveaway', id, title })} />
            ) : null}
          </>
        }
        onPress={() => router.push(toHref(`${page}/${id}`))}
      />
    );
  };
  // The add button stands in the footer only once there are rows; before that the empty state
  // offers the same action, so the two never show together.
  return (
    <ManagePage
      communityId={communityId}
      title={words.title}
      purpose={words.purpose}
      footer={
        all.length > 0 ? (
          <ActionBar>
            <Button kitIcon="plus" title={words.add} onPress={add} />
          </ActionBar>
        ) : undefined
      }
    >
      {all.length > 0 ? (
        <Card kind="list" divided>
          {all.map(row)}
        </Card>
      ) : (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="gift"
              title={words.none}
              body={words.noneBody}
              action={words.add}
              onAction={add}
            />
          }
        />
      )}
    </ManagePage>
  );
}
