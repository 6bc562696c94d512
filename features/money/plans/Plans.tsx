/*
 * Shows a community's plans with their figures and offers, and the members whose payment is
 * overdue. Groups and subscriptions are two queries, and the list waits for both. The route also
 * decides what is seen: with a known subscriber in it, that member's card takes the place of the
 * page. Edits happen in a sheet above the list, and permissions are checked for each plan.
 */
import { useQuery } from '@tanstack/react-query';
import { Stack as Route, useRouter } from 'expo-router';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { mayIn } from '@/core/communities/mayIn';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { renewalsQuery } from '@/core/queries/sales';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { PaidAccessPrompt } from '@/features/niche/widgets/PaidAccessPrompt';
import { BesideTools } from '@/features/studio/BesideTools';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { PlainMark } from '@/kit/money/PlainMark';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { ManageMoney04Section1 as OverdueMembers } from './designs/ManageMoney04';
import { MeaningText } from './MeaningText';
import { OfferRow } from './OfferRow';
import { GRACE_DAYS, isPlan, overdueOf, type PlanGroup, waitsForSale } from './planFigures';
import { PlanForm } from './PlanForm';
import { PlanSummary } from './PlanSummary';
import { SaveOfferEditor } from './SaveOfferEditor';
import { SubscriberCard } from './SubscriberCard';
import { memberName, photoOf } from './subscribers';

/**
 * 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;

/** What a community's plans bring in, and what those are offered who want to leave. */
export function Plans() {
  useKeepTabBar('studio');
  const router = useRouter();
  const back = usePaneBack();
  const { id, subscriber } = useCommunityParams();
  const { convMoney, plans: words } = useStrings();
  const { purposeWhoPaysYou, labelAdd } = convMoney.manageMoney04;
  const mayAdd = useMay(id)('settings.manage');
  const groups = useQuery(groupsQuery(id));
  const subs = useQuery(renewalsQuery(id));
  const newPlan = () => router.push(`/community/${id}/groups/new?preset=paid`);
  const isCreator = useMay(id)('creator');
  // Undefined until the groups are there, so the prompt does not flash up while loading. When it
  // shows, it also takes the place of the empty state.
  const waits = isCreator && groups.data?.some(waitsForSale);

  // While the subscriptions load, or if the id is not among them, nothing is found and the usual
  // page is shown.
  const opened = subs.data?.find((sub) => sub.id === subscriber);
  // This return has to stay below the hooks, since React needs the same hooks in the same order
  // when the subscriber in the route changes.
  if (opened)
    return (
      <BesideTools communityId={id}>
        <Route.Screen options={{ headerShown: false }} />
        <SubscriberCard sub={opened} onBack={back} />
      </BesideTools>
    );
  // The list also appears when no group is a plan any more but subscriptions remain, so that their
  // members can still be reached. The empty state offers a new group just to those who may add
  // one.
  return (
    <ManagePage
      communityId={id}
      purpose={purposeWhoPaysYou}
      right={mayAdd ? <TopButton kitIcon="plus" label={labelAdd} onPress={newPlan} /> : undefined}
    >
      <Stack>
        {waits ? <PaidAccessPrompt flush communityId={id} /> : null}
        {groups.data && subs.data ? (
          groups.data.some(isPlan) || subs.data.length > 0 ? (
            <PlanList communityId={id} groups={groups.data} subs={subs.data} />
          ) : waits ? null : (
            <EmptyState
              kitIcon="crown"
              title={words.none}
              action={mayAdd ? words.newGroup : null}
              onAction={newPlan}
            />
          )
        ) : (
          // Figures of a part of the plans would be too low.
          <ListState query={groups.data ? subs : groups} />
        )}
      </Stack>
    </ManagePage>
  );
}

interface PlanListProps {
  communityId: string;
  groups: readonly Group[];
  subs: readonly CommunitySubscription[];
}

function PlanList({ communityId, groups, subs }: PlanListProps) {
  const router = useRouter();
  const { plans: words } = useStrings();
  const may = useMay(communityId);
  const now = useNow();
  // Keeps the id of the plan, not the plan, so an open form gets the newest version after a
  // reload. The component sits inside an object because a bare function given to the setter would
  // be called as an updater. Whatever goes in as `form` must take the same props as `PlanForm`.
  const [sheet, setSheet] = useState<{ form: typeof PlanForm; planId: string } | null>(null);
  const message = useMessageMember(communityId);
  const plans = groups.filter(isPlan);
  const mine = useMine(communityId);
  const late = overdueOf(subs);
  const rowOf = (sub: CommunitySubscription): RowItem => {
    const { id, status, group, product, member, currentPeriodEnd, graceEndsAt } = sub;
    // A subscription without a group is named after its product.
    const plan = group?.name ?? product.name;
    // Whole days, rounded down and never below 0: with 2 days and 5 hours to go it is 2, with 23
    // hours it is 0, and so it is once the end has passed. Without an end of grace, the end of the
    // paid period counts.
    const left = Math.max(0, Math.floor((Date.parse(graceEndsAt ?? currentPeriodEnd) - now) / DAY_MS));
    return {
      key: id,
      text: memberName(sub),
      meta:
        status === 'grace'
          ? words.graceLeft(plan, left)
          : words.failedSince(plan, shortDate(currentPeriodEnd)),
      lead: photoOf(sub),
      action: member.membershipId && may('inbox.manage') ? { label: words.remind } : undefined,
    };
  };
  // A row carries just the subscription's id as its key, so the membership to write to is looked
  // up again. Those without a membership get no button in `rowOf`, and nothing is sent for them
  // here either.
  const remind = ({ key }: RowItem) => {
    const membershipId = late.find(({ id }) => id === key)?.member.membershipId;
    if (membershipId)
      message.mutate(membershipId, { onError: (error) => showToast(error, { tone: 'failed' }) });
  };
  const open = (form: typeof PlanForm, { id: planId }: PlanGroup) => setSheet({ form, planId });
  // If the plan has gone from the groups meanwhile, this is undefined and the sheet is no longer
  // drawn.
  const edited = plans.find(({ id }) => id === sheet?.planId);
  // The capital matters: JSX would take a lowercase name for a built-in element.
  const Form = sheet?.form;
  // Editing is asked for per plan, so someone may get the pencil and the offer row on one plan and
  // not on the next. Pressing an overdue member puts the id into the route as `subscriber`, which
  // `Plans` turns into the card; the action on the row sends the reminder instead.
  return (
    <Stack>
      {plans.map((plan, at) => (
        <Stack key={plan.id} style={at > 0 && { marginTop: 12 }}>
          <PlanSummary
            plan={plan}
            groups={groups}
            subs={subs}
            onEdit={mayIn(mine, 'settings.manage', plan.id) ? () => open(PlanForm, plan) : undefined}
          />
          {mayIn(mine, 'settings.manage', plan.id) ? (
            <OfferRow
              communityId={communityId}
              productId={plan.productId}
              onPress={() => open(SaveOfferEditor, plan)}
            />
          ) : null}
        </Stack>
      ))}
      <Card kind="list">
        <Row
          big
          chevron
          leading={<PlainMark icon="users" />}
          title={words.members}
          meta={words.subscribers(subs.length)}
          onPress={() => router.push(`/community/${communityId}/plans/subscribers`)}
        />
      </Card>
      {late.length > 0 ? (
        <OverdueMembers
          overdueTitle={words.overdue(late.length)}
          overdue={late.map(rowOf)}
          onOpen={({ key }) => router.push(`/community/${communityId}/plans?subscriber=${key}`)}
          onAction={remind}
        />
      ) : null}
      {late.length > 0 ? <MeaningText days={GRACE_DAYS} /> : null}
      {Form && edited ? <Form plan={edited} onClose={() => setSheet(null)} /> : null}
    </Stack>
  );
}
