/*
 * Lets a member leave a group after a question that says what leaving means for them. A paid group
 * first needs the viewer's plans, because both the wording and the offer to leave depend on them.
 * The confirmed request answers with the group, which is put into the cached list before the
 * related reads are refreshed. That answer also decides whether the page stays or gives way to the
 * community.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import type { Subscription } from '@/contract/subscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { reasonOf } from '@/core/api/errorText';
import { patchItem } from '@/core/cache/listEdits';
import { planIsLive } from '@/core/format/plans';
import { shortUntil } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { feedPostsQueryKey } from '@/core/queries/channelPosts';
import { groupsKey, myCommunitiesKey, myGroupsKey } from '@/core/queries/keys';
import { subscriptionsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { RoundIc } from '../RoundIc';

/** Till when the group stays open to somebody whose plan runs out; null while there is more to end. */
const openUntil = (plan: Subscription | undefined, now: number) =>
  plan?.cancelAtPeriodEnd && Date.parse(plan.currentPeriodEnd) > now ? plan.currentPeriodEnd : null;

interface LeaveGroupProps {
  group: Group;
  communityName: string;
}

/** The way out of one group, for its members. */
export function LeaveGroup({ group, communityName }: LeaveGroupProps) {
  const { id, communityId, name, joinMode, staysOpen, access } = group;
  const { about, modMembers } = useStrings().chat;
  const router = useRouter();
  const client = useQueryClient();
  const now = useNow();
  const [isAsking, setAsking] = useState(false);
  // A premium group counts as paid even when its joinMode is another. For the rest the plans
  // aren't asked for and plan is undefined.
  const isPaid = joinMode === 'payment' || group.type === 'premium';
  const plans = useQuery({ ...subscriptionsQuery(), enabled: isPaid });
  // Only a live plan for this very group counts, and a pending one is passed over. A plan may have
  // no group, hence the optional step.
  const plan = isPaid
    ? plans.data?.find((each) => each.group?.id === id && planIsLive(each) && each.status !== 'pending')
    : undefined;
  // With networkMode 'always' the request is tried even when the device seems offline. It then
  // fails with an error the dialog can show, where it would otherwise be paused with the button
  // still loading.
  const leave = useMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/leave', {
          params: { path: { communityId, groupId: id } },
        }),
      ),
    networkMode: 'always',
    // The returned group goes into the cached list at once. The refetches after it are started but
    // not waited for, so the dialog and the page don't hang on them.
    onSuccess(left) {
      setAsking(false);
      patchItem<Group>(client, groupsKey(communityId), id, left);
      for (const queryKey of [groupsKey(communityId), myGroupsKey, myCommunitiesKey, feedPostsQueryKey])
        void client.invalidateQueries({ queryKey });
      void client.invalidateQueries({ queryKey: subscriptionsQuery().queryKey });
      // A membership that is still set means the group stays open to them until the plan ends, so
      // they stay on the page. Without one the router goes back to the community.
      if (left.membership) return showToast(about.planEnds, { tone: 'done' });
      router.dismissTo(toHref(`/community/${communityId}`));
      return showToast(about.left(name), { tone: 'done' });
    },
  });
  // What leaving means for a plan must be known before it is asked.
  if (isPaid && !plans.data) return null;

  // A plan cancelled with ten days to go gives its end date, and the row tells that day in place
  // of the offer to leave. A plan that still renews gives null, as does a group that outlasts its
  // plan, and the offer stands.
  const until = group.outlastsPlan ? null : openUntil(plan, now);
  // Does nothing while the request is on its way, so the dialog can't be closed over it. The reset
  // clears an earlier error, which would otherwise be there at the next opening.
  const stay = () => {
    if (leave.isPending) return;
    leave.reset();
    setAsking(false);
  };
  // Unlike until, this doesn't ask whether the plan was cancelled: a renewing plan with time left
  // also has a day to name in the question.
  const runsOn = plan && Date.parse(plan.currentPeriodEnd) > now;
  const paidBody = runsOn
    ? modMembers.leaveBodyPaidUntil(shortUntil(plan.currentPeriodEnd))
    : about.leaveBodyPaid;
  // The wording for each way of joining, used when no live plan is held. A joinMode without an
  // entry gives undefined and falls through to the general text.
  const comesBack = {
    approval: about.leaveBodyAsk,
    invite: about.leaveBodyInvite,
    synced: about.leaveBodyInvite,
    payment: about.leaveBodyFree,
  } as Partial<Record<Group['joinMode'], (community: string) => string>>;
  // One that is not on show can't be found from outside, whoever may join it.
  const door = access.listedOnProfile || joinMode === 'payment' ? joinMode : 'invite';
  // A plan's wording goes first. Without one, an unlisted group joined by approval has 'invite' as
  // its door and gets leaveBodyInvite; with staysOpen set the same group gets leaveBody.
  const body = plan ? paidBody : ((!staysOpen && comesBack[door]) || about.leaveBody)(communityName);
  return (
    <Card kind="list">
      {until ? (
        <Row wrap leading={<RoundIc icon="logout" tone="red" />} title={about.openUntil(shortUntil(until))} />
      ) : (
        <Row
          leading={<RoundIc icon="logout" tone="red" />}
          title={about.leave}
          meta={about.leaveMeta(communityName)}
          onPress={() => setAsking(true)}
        />
      )}
      <ModalDialog
        open={isAsking}
        onClose={stay}
        icon="logout"
        title={about.leaveTitle(name)}
        body={`${body} ${about.postsStay}`}
      >
        {leave.error ? (
          <Text role="alert" variant="caption" tone="danger">
            {reasonOf(leave.error) ?? about.leaveFailed}
          </Text>
        ) : null}
        <Button
          variant="danger"
          title={leave.isPending ? about.leaving : about.leaveConfirm}
          loading={leave.isPending}
          onPress={() => leave.mutate()}
        />
        <Button variant="secondary" title={about.stay} onPress={stay} />
      </ModalDialog>
    </Card>
  );
}
