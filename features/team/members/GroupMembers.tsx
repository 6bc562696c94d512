/*
 * Shows a group's members with search, invitation, messages and removal. Of the two values from
 * useTypedName, `asked` goes to the server as `q`, while `name` filters the rows already loaded.
 * The pages are flattened into a Map by membership id, filtered, and cut into slices for the list
 * to draw. A removal takes two steps: the row's button puts the member into `leaving`, and the
 * dialog's button starts the mutation, which has the same `q` and so edits the list on screen.
 */
import { keepPreviousData, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Batch } from '@/contract/batches';
import type { Group } from '@/contract/group';
import type { CommunityMember } from '@/contract/members';
import { useStrings } from '@/core/locale/useStrings';
import { batchesQuery } from '@/core/queries/batches';
import { membersQuery } from '@/core/queries/members';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { SearchField } from '@/kit/fields/SearchField';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';

import { GroupInviteSheet } from '@/features/community/groups/GroupInviteSheet';
import { isNamed } from '@/features/members/memberRules';
import { useTypedName } from '@/features/members/useTypedName';
import { NoGroup } from '../NoGroup';
import { type GroupToolProps, useGroupTool } from '../useGroupTool';
import { RowsSlice, sliceKey, slicesOf } from './RowsSlice';
import { comesWithCommunity, mayInviteTo, useGroupInvite } from './useGroupInvite';
import { useRemoveMember } from './useRemoveMember';

/** From this many people on, nobody finds a name by scrolling. */
const LONG = 12;

/** What a removal does to the money that somebody pays. */
function removalOf({ id, joinMode, productId }: Group, batches: readonly Batch[]) {
  // The order decides: a synced group gets the plan's text even if it also has a product, and the
  // batches count only when neither applies.
  if (joinMode === 'synced') return 'removeWithPlanBody';
  if (productId) return 'removePaidBody';
  // With no product, one batch whose groupId is this group's id gives 'removeFromClassBody'. An
  // empty list, which is also what the caller passes before the batches have loaded, gives
  // 'removeBody'.
  return batches.some(({ groupId }) => groupId === id) ? 'removeFromClassBody' : 'removeBody';
}

export function GroupMembers(place: GroupToolProps) {
  const { communityId, groupId } = place;
  const { groupMembers: words, groupSettings, members: search, common } = useStrings();
  const { groups, group, community, bar, may } = useGroupTool(place);
  const paddingBottom = useSafeBottom() + 28;
  const [typed, setTyped] = useState('');
  const { name, asked } = useTypedName(typed);
  // An empty search becomes undefined. The query below and useRemoveMember must both get this
  // value, or a removal would edit a cache entry other than the one on screen.
  const q = asked || undefined;
  // Nothing is fetched until the group is known. When `q` changes, the rows of the former search
  // stay as placeholder data until the new answer is there.
  const query = useInfiniteQuery({
    ...membersQuery(communityId, groupId, undefined, { q }),
    enabled: Boolean(group),
    placeholderData: keepPreviousData,
  });
  // True while the name is ahead of what was asked, or while the rows still belong to the former
  // search. It holds back the empty state and the loading of further pages, since "no match" would
  // be premature before the server has answered.
  const isLooking = name !== asked || query.isPlaceholderData;
  // Somebody who joins between two pages pushes another into both.
  const members = [
    ...new Map(
      query.data?.pages.flatMap((page) => page.members.map((one) => [one.membershipId, one] as const)),
    ).values(),
  ].filter((member) => isNamed(member, name));
  const batches = useQuery(batchesQuery(communityId)).data ?? [];
  const [inviting, setInviting] = useState(false);
  const [leaving, setLeaving] = useState<CommunityMember | null>(null);
  const remove = useRemoveMember(communityId, groupId, q);
  const { mutate: openChat, isPending } = useMessageMember(communityId);
  // A press while a chat is still being opened is dropped, so a double tap does not start two.
  const message = ({ membershipId }: CommunityMember) => {
    if (!isPending) openChat(membershipId, { onError: (error) => showToast(error, { tone: 'failed' }) });
  };

  const link = useGroupInvite({ communityId, id: groupId, name: group?.name ?? '' });
  const isOpen = group && comesWithCommunity(group);
  // An open group shows the sheet with the community's own details. For the others a link is
  // created on the server, and the isPending check keeps a second press from creating another.
  const invite = () => (isOpen ? setInviting(true) : link.isPending || link.mutate());
  // An open group needs the community to be loaded, because GroupInviteSheet is mounted only with
  // its name and handle. For any other group its own invitation rules decide.
  const mayInvite = isOpen ? community : group && mayInviteTo(group);
  const right = mayInvite && <TopButton kitIcon="plus" label={groupSettings.invite} onPress={invite} />;
  const top = <SubTop title={words.title} {...bar} right={right} />;
  // This return has to stay below the hooks, which React needs to be called in the same order on
  // each render.
  if (!group)
    return (
      <Screen bar={top}>
        <NoGroup groups={groups} />
      </Screen>
    );
  // A search without a match offers no invitation; only a list that is empty without a search
  // does, and then only if inviting is allowed.
  const empty = name ? (
    <EmptyState kitIcon="users" title={search.noMatch} />
  ) : (
    <EmptyState
      kitIcon="users"
      title={words.none}
      body={words.noneBody}
      action={mayInvite ? groupSettings.invite : undefined}
      onAction={invite}
    />
  );
  return (
    <Screen bar={top} scroll={false} padded={false} style={styles.body}>
      <List
        rows={slicesOf(members)}
        keyOf={sliceKey}
        draw={(slice) => (
          <RowsSlice {...slice} onMessage={may('inbox.manage') ? message : undefined} onRemove={setLeaving} />
        )}
        head={
          <View>
            <PurposeLine text={words.purpose(group.memberCount)} />
            {group.memberCount >= LONG || typed ? (
              <View style={styles.search}>
                <SearchField placeholder={search.search} value={typed} onChangeText={setTyped} />
              </View>
            ) : null}
            {members.length > 0 ? null : isLooking ? (
              <SkeletonList />
            ) : (
              <ListState query={query} empty={empty} />
            )}
          </View>
        }
        foot={<NextPageFoot query={query} />}
        rowStyle={styles.row}
        contentStyle={{ paddingTop: 10, paddingBottom }}
        onNearEnd={() => isLooking || loadNextPage(query)}
      />
      {leaving && (
        <ModalDialog
          open
          title={words.removeTitle(leaving.displayName || leaving.alias)}
          body={words[removalOf(group, batches)](group.name)}
          onClose={() => setLeaving(null)}
        >
          <Button
            variant="danger"
            title={words.remove}
            onPress={() => {
              // The dialog closes without waiting for the server. `leaving` in this closure still
              // holds the member after the state is set to null, so the mutation gets the right
              // one.
              setLeaving(null);
              remove.mutate(leaving);
            }}
          />
          <Button variant="quiet" title={common.cancel} onPress={() => setLeaving(null)} />
        </ModalDialog>
      )}
      {community && (
        <GroupInviteSheet
          open={inviting}
          communityName={community.name}
          handle={community.handle}
          onClose={() => setInviting(false)}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
  search: { marginBottom: 12 },
});
