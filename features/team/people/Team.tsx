/*
 * Shows either the list of grants of a community or the card of one picked person, both on the
 * same route. The team query feeds the two views, and useTeam writes back to the same cached list,
 * so an edit reaches whichever view is open. Choosing a row sets picked, which swaps the list for
 * TeamCard; the plus button and the role rows set adding, which lays AddToTeam over the list. Both
 * ways in clear the shared error first.
 */
import { useQuery } from '@tanstack/react-query';
import { Stack as Route, useFocusEffect } from 'expo-router';
import { Fragment, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StaffRole } from '@/contract/staff';
import type { TeamGrant } from '@/contract/team';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { teamQuery } from '@/core/queries/team';
import { useAuth } from '@/core/session/useAuth';
import { onStepBack } from '@/device/window/onStepBack';
import { BesideTools } from '@/features/studio/BesideTools';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { Stack } from '@/kit/page/Stack';
import { Avatar } from '@/kit/people/Avatar';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useCommunityParams } from '@/shell/communities/communityParams';

import { AddToTeam } from './AddToTeam';
import {
  ManageMem07Note as ActivityLogNote,
  ManageMem07Purpose as TeamPurpose,
  ManageMem07Section1 as WhatEachRoleDoes,
} from './ManageMem07';
import { scopeOf, shownNameOf } from './roles';
import { TeamCard } from './TeamCard';
import { useTeam } from './useTeam';

/** The people who run a community. */
export function Team() {
  const { id: communityId } = useCommunityParams();
  const words = useStrings().team;
  const community = useMine(communityId);
  // A cached list is shown at once but is still fetched again on each mount, even when it counts
  // as fresh.
  const query = useQuery({ ...teamQuery(communityId), refetchOnMount: 'always' });
  // Until the groups arrive the list is empty, and the form then leaves out its group row.
  const groups = useQuery(groupsQuery(communityId)).data ?? [];
  // The writes live here and not in the card, so savedId and the error outlast the card when it
  // closes.
  const { add, save, remove, error, clearError, savedId } = useTeam(communityId);
  // One value does two jobs: null means the sheet is closed, and a role means it is open and
  // starts with that role.
  const [adding, setAdding] = useState<StaffRole | null>(null);
  // Only ids are kept, so the card reads the live grant and not a copy from the moment of the
  // press. The community id is stored too, so a pick made in one community is ignored once the
  // route shows another.
  const [picked, setPicked] = useState<{ communityId: string; grantId: string } | null>(null);
  // A grant that leaves the list makes this undefined, and the page falls back to the list.
  // Removing somebody therefore closes the card as soon as the cached list drops them.
  const member =
    picked?.communityId === communityId
      ? query.data?.find(({ grantId }) => grantId === picked.grantId)
      : undefined;
  const isInside = member !== undefined;
  // While a card is open, a step back closes it instead of leaving the route, after
  // leaveUnlessAsked has had its say. What onStepBack returns serves as the cleanup on blur or
  // when the card closes. Without useCallback the effect would run again on every render.
  useFocusEffect(
    useCallback(
      () => (isInside ? onStepBack(() => leaveUnlessAsked(() => setPicked(null))) : undefined),
      [isInside],
    ),
  );

  const page = { title: words.title, communityId };
  // This return and the next come after all the hooks on purpose: a hook placed below them would
  // run in some renders and not in others, which React forbids.
  if (!query.data)
    return (
      <ManagePage {...page}>
        <ListState query={query} />
      </ManagePage>
    );
  // The key gives each person a fresh card, so edits begun for one never carry over to another.
  // Archived groups are filtered out and cannot be chosen for a grant.
  if (member)
    return (
      <BesideTools communityId={communityId}>
        <Route.Screen options={{ headerShown: false }} />
        <TeamCard
          key={member.grantId}
          member={member}
          groups={groups.filter(({ archivedAt }) => !archivedAt)}
          saved={savedId === member.grantId}
          error={error}
          onBack={() => setPicked(null)}
          onSave={(change) => save.mutate({ grantId: member.grantId, ...change })}
          onRemove={() =>
            remove.mutate(member.grantId, { onSuccess: () => showToast(words.removed(shownNameOf(member))) })
          }
        />
      </BesideTools>
    );

  // Adding, saving and removing share one error, so a failure left from one would otherwise greet
  // the user in the sheet or card opened next.
  const open = (role: StaffRole) => {
    clearError();
    setAdding(role);
  };
  const pick = ({ grantId }: TeamGrant) => {
    clearError();
    setPicked({ communityId, grantId });
  };
  // A divider goes before each row but the first, so three grants get two. The empty state appears
  // at exactly one grant, when there is nobody else to list.
  return (
    <ManagePage
      {...page}
      right={<TopButton kitIcon="plus" label={words.add} onPress={() => open('moderator')} />}
    >
      <Stack>
        <TeamPurpose purposePart={community?.name} />
        <Card kind="list">
          {query.data.map((grant, at) => (
            <Fragment key={grant.grantId}>
              {at > 0 ? <Hair /> : null}
              <GrantRow grant={grant} onPress={grant.role === 'owner' ? undefined : () => pick(grant)} />
            </Fragment>
          ))}
        </Card>
        {query.data.length === 1 ? (
          <EmptyState
            kitIcon="users"
            title={words.alone}
            action={words.add}
            onAction={() => open('moderator')}
          />
        ) : null}
        <WhatEachRoleDoes onRowRow1={() => open('moderator')} onRowRow2={() => open('content_manager')} />
        <ActivityLogNote />
      </Stack>
      {adding ? (
        <AddToTeam
          role={adding}
          error={error}
          adding={add.isPending}
          onClose={() => setAdding(null)}
          onAdd={(grant) => add.mutate(grant, { onSuccess: () => setAdding(null) })}
        />
      ) : null}
    </ManagePage>
  );
}

/** The owner's row leads nowhere: nobody can change what the owner may do. */
function GrantRow({ grant, onPress }: { grant: TeamGrant; onPress?: () => void }) {
  const { c } = useTheme();
  const words = useStrings().team;
  // The selector returns only the account id, so the row renders again only when that changes.
  // With no session it is undefined and no row is marked as one's own.
  const mine = useAuth(({ session }) => session?.account.id) === grant.accountId;
  const name = shownNameOf(grant);
  const scope = scopeOf(grant, words);
  // The label of the button is just the name, so the scope is tied to it as a description. The
  // control part belongs on Press and the words part on the text; one is of no use without the
  // other.
  const said = useDescribed(scope);
  return (
    <Press
      {...said.control}
      feel="wide"
      {...instantPress}
      role="button"
      aria-label={name}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: c.sel }]}
    >
      <Avatar name={name} uri={publicAssetUrl(grant.avatarKey)} size={48} shape="disc" />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {name}
          {mine ? <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{` ${words.you}`}</Text> : null}
        </Text>
        <Text {...said.words} numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {scope}
        </Text>
      </View>
      {onPress ? <KitIcon name="chev" size={20} color={c.ink3} /> : null}
    </Press>
  );
}

/**
 * With minWidth 0 the text column can shrink, so a long name is cut to one line and does not push
 * the chevron out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
