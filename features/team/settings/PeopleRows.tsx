import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { WEB_URL } from '@/core/api/webUrl';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { membersQuery } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { shareText } from '@/device/shareText';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { groupToolHref } from '../groupToolHref';
import { NavRow } from '../NavRow';

const WEEK_MS = 604_800_000;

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
  const admins = firstPage?.members.filter(({ role }) => role !== 'member').length;
  const invite = useMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/links', {
          params: { path: { communityId } },
          body: {
            groupId,
            maxUses: 1,
            channel: 'invite',
            label: words.invite,
            expiresAt: new Date(Date.now() + WEEK_MS).toISOString(),
          },
        }),
      ),
    onSuccess: ({ url, code }) =>
      void shareText({ message: words.inviteText(group.name, url ?? `${WEB_URL}/j/${code}`) }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  if (!manages && !may('moderation.review') && !may('moderation.rules')) return null;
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
      {manages && group.access.manualInvitesAllowed && !group.archivedAt ? (
        <NavRow
          title={words.invite}
          meta={invite.isPending ? words.inviteMaking : words.inviteMeta}
          onPress={() => invite.isPending || invite.mutate()}
        />
      ) : null}
      <NavRow
        title={modq.title}
        meta={group.flaggedCount > 0 ? words.heldCount(group.flaggedCount) : words.moderationMeta}
        onPress={() => router.push(groupToolHref(communityId, groupId, 'moderation'))}
      />
    </Card>
  );
}
