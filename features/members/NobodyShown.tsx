/*
 * Chooses what stands where member rows would be, by the first test that holds. The order carries
 * the meaning: an empty list says nothing until looking has ended and no error is left, so those
 * two come first.
 */
import type { MemberFilter } from '@/contract/members';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';

import { MembersEmpty } from './MembersEmpty';
import type { useMembersList } from './useMembersList';

interface NobodyShownProps {
  list: ReturnType<typeof useMembersList>;
  filter: MemberFilter;
  isNamed: boolean;
  community?: MyCommunity;
  onAll: () => void;
}

/** In place of the rows: the platform still looks, could not be asked, or knows nobody. */
export function NobodyShown({ list, filter, isNamed, community, onAll }: NobodyShownProps) {
  const { members: words } = useStrings();
  const line = (text: string) => (
    <Text variant="body" tone="meta" style={{ textAlign: 'center' }}>
      {text}
    </Text>
  );
  if (list.isLooking) return <SkeletonList />;
  if (list.query.error) return <ReadFailed error={list.query.error} onRetry={list.query.refetch} />;
  // A typed name is checked before the filter, so a search without a match under 'all' does not
  // bring up the invitation meant for an empty community.
  if (isNamed) return line(words.noMatch);
  // Without a community there is no id or handle to invite with, so even 'all' falls through to
  // the plain empty state.
  if (filter === 'all' && community)
    return <MembersEmpty communityId={community.id} name={community.name} handle={community.handle} />;
  return (
    <EmptyState
      kitIcon="users"
      title={words.empty}
      body={words.emptyFilter}
      action={words.showAll}
      onAction={onAll}
    />
  );
}
