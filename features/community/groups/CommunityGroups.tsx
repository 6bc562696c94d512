/*
 * Shows a community's groups as a sub-page: once there is data ChatsTab draws the list, and until
 * then PageLoad is given the query to show how it stands. Choosing a group pushes the address that
 * groupHref builds from the ids and the buy flag.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useFallbackPoll } from '@/core/realtime/polling';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { ChatsTab } from './ChatsTab';
import { groupHref } from './groupHref';

/** A community's groups on a page of their own. */
export function CommunityGroups({ communityId }: { communityId: string }) {
  const { wide } = useStrings().community;
  const router = useRouter();
  const community = useMine(communityId);
  // Data stays in place during a refetch, so the list remains on screen while isFetching passes
  // loading as true. Before the first answer the subtitle counts 0.
  const groups = useQuery({ ...groupsQuery(communityId), refetchInterval: useFallbackPoll() });
  return (
    <SubPage
      title={community?.name ?? ''}
      subtitle={wide.groups(groups.data?.length ?? 0)}
      fallback={toHref('/(app)/(tabs)/messages?tab=groups')}
    >
      {groups.data ? (
        <ChatsTab
          flat
          membershipKnown
          communityId={communityId}
          groups={groups.data}
          loading={groups.isFetching}
          staff={false}
          niche={community?.niche ?? null}
          selectedId={null}
          onShow={(group, buy) => router.push(groupHref(communityId, group.id, buy))}
        />
      ) : (
        <PageLoad query={groups} communityId={communityId} communityName={community?.name} />
      )}
    </SubPage>
  );
}
