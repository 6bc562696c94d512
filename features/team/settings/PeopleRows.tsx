/*
 * Draws the rows that lead from the settings to members, applications, moderation and the
 * community's team, each shown by right or by kind of group. The invite row is the exception: it
 * starts a mutation instead of opening a route from here. The members query runs only for those
 * who manage members, and serves to tell how many of them belong to the team.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Group } from '@/contract/group';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { membersQuery } from '@/core/queries/members';
import { Card } from '@/kit/cards/Card';
import { toHref } from '@/shell/toHref';

import { groupToolHref } from '../groupToolHref';
import { mayInviteTo, useGroupInvite } from '../members/useGroupInvite';
import { NavRow } from '../NavRow';

/** The ways from the settings to the group's people. */
export function PeopleRows({ group }: { group: Group }) {
  const { communityId, id: groupId } = group;
  const { groupSettings: words, simpleB, modq, p17Groups } = useStrings();
  const router = useRouter();
  const may = useMay(communityId, groupId);
  const manages = may('members.manage');
  // The team leads the list.
  const firstPage = useInfiniteQuery({ ...membersQuery(communityId, groupId), enabled: manages }).data
    ?.pages[0];
  // Counts everyone on the first page whose role is not `member`, which relies on the team coming
  // first. It is undefined until that page is there, and stays so without the right to manage; the
  // rows then leave the number out.
  const admins = firstPage?.members.filter(({ role }) => role !== 'member').length;
  const invite = useGroupInvite(group);
  // Stands below the hooks, which must run in the same order on each render.
  if (!manages && !may('moderation.review') && !may('moderation.rules')) return null;
  // The moderation row needs no check of its own, since one of the three rights above is certain
  // here. Its count of held posts shows only above zero and to those who may review. A press on
  // the invite row does nothing while an invite is being made.
  return (
    <Card kind="list" divided>
      {manages ? (
        <NavRow
          title={simpleB.s13.membersRow}
          meta={
            admins === undefined
              ? words.memberCount(group.memberCount)
              : simpleB.s13.membersMeta(group.memberCount, admins)
          }
          onPress={() => router.push(groupToolHref(communityId, groupId, 'members'))}
        />
      ) : null}
      {manages && group.mastermind ? (
        <NavRow
          title={p17Groups.settings.applications}
          onPress={() =>
            router.push(toHref(`/community/${communityId}/mastermind/applications?groupId=${groupId}`))
          }
        />
      ) : null}
      {manages && mayInviteTo(group) ? (
        <NavRow
          title={words.invite}
          meta={invite.isPending ? words.inviteMaking : words.inviteMeta}
          onPress={() => invite.isPending || invite.mutate()}
        />
      ) : null}
      <NavRow
        title={modq.title}
        meta={
          group.flaggedCount > 0 && may('moderation.review')
            ? words.heldCount(group.flaggedCount)
            : words.moderationMeta
        }
        onPress={() => router.push(groupToolHref(communityId, groupId, 'moderation'))}
      />
      {may('creator') ? (
        <NavRow
          title={simpleB.s13.people}
          meta={admins === undefined ? undefined : simpleB.s13.peopleMeta(admins)}
          onPress={() => router.push(toHref(`/community/${communityId}/team`))}
        />
      ) : null}
    </Card>
  );
}
