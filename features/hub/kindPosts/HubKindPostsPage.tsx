/*
 * Shows all of a community's recipes or all of its itineraries as one page, with `place` choosing
 * between the two. That one value picks the wording, the kind asked of useHubKindPosts, the array
 * read back from it, the row icon and the compose address. The body is settled in a fixed order:
 * skeleton, failure, empty place, then the list. Retry and pull to refresh go to the same refetch.
 */
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { FirstRows } from '@/kit/list/FirstRows';
import { ListRow } from '@/kit/rows/ListRow';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useTheme } from '@/kit/theme/useTheme';

import { placeIcon } from '../cards/placeLooks';
import { EmptyPlace } from '../places/EmptyPlace';
import { PlaceFrame } from '../places/PlaceFrame';
import { composeKindHref, kindPostHref } from './kindPostHref';
import { type KindPlace, useHubKindPosts } from './useHubKindPosts';

interface HubKindPostsPageProps {
  place: KindPlace;
  communityId: string;
  communityName: string;
  creatorName?: string | null;
  creator: boolean;
  title?: string | null;
  onBack: () => void;
}

export function HubKindPostsPage({ place, creator, title, onBack, ...community }: HubKindPostsPageProps) {
  const { communityId, communityName } = community;
  const router = useWarmRouter();
  const { c } = useTheme();
  const words = useStrings().hub.kindPosts[place];
  // The last argument asks for the whole history, not just the newest hundred of each group, since
  // this page lists everything.
  const found = useHubKindPosts(communityId, { [place]: true }, true);
  const { loading, refreshing, error, refetch } = found;
  const posts = found[place];
  // Null for anyone but a creator, so neither the frame nor the empty place is then given anything
  // to add.
  const add = creator
    ? { title: words.add, onPress: () => router.push(composeKindHref(communityId, place)) }
    : null;

  function body() {
    if (loading) return <SkeletonList variant="row" count={4} />;
    if (error) return <ReadFailed error={error} onRetry={refetch} />;
    // Must come after the two checks above: an empty array alone could also mean that nothing has
    // been read yet.
    if (posts.length === 0)
      return (
        <EmptyPlace
          {...community}
          place={place}
          title={words.emptyTitle}
          memberBody={words.memberBody}
          add={add && { ...add, body: words.creatorBody }}
        />
      );
    return (
      <FirstRows rows={posts}>
        {(rows) => (
          <Card kind="list">
            {rows.map((post) => (
              <ListRow
                key={post.id}
                inset
                leading={<Icon name={placeIcon(place)} size={22} color={c.primary} />}
                title={post.title}
                subtitle={`${post.groupName} · ${shortDate(post.at)}`}
                last={post === rows.at(-1)}
                onPress={() => router.push(kindPostHref(communityId, post))}
              />
            ))}
          </Card>
        )}
      </FirstRows>
    );
  }

  // The frame gets the create action only when there are posts; on an empty page EmptyPlace
  // carries it, so it is not offered twice.
  return (
    <PlaceFrame
      title={title || words.title}
      communityName={communityName}
      onBack={onBack}
      onRefresh={refetch}
      refreshing={refreshing}
      create={posts.length > 0 ? add : null}
    >
      {body()}
    </PlaceFrame>
  );
}
