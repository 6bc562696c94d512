import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { ActivityIndicator, View } from 'react-native';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import type { Subscription } from '@/contract/subscriptions';
import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { subscriptionsQuery } from '@/core/queries/me';
import { openInBrowser } from '@/device/links/openInBrowser';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import type { SubscriptionState } from '@/features/market/tracking/planStateOf';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { IoMark } from '@/kit/marks/IoMark';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { isSecondTap } from '@/kit/press/secondTap';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { useInvoiceDownload } from '../invoice/useInvoiceDownload';
import { PurchasePage } from '../PurchasePage';
import { planHasFailed, stateOfPlan } from './planRules';
import { PlanStateCards } from './PlanStateCards';
import { usePlanChanges } from './usePlanChanges';

type Change = 'changeMethod' | 'pause' | 'cancel';

const CHANGES: Record<SubscriptionState, Change[]> = {
  ended: [],
  store: [],
  pending: [],
  imported: [],
  failed: ['cancel'],
  grace: ['cancel'],
  paused: ['changeMethod', 'cancel'],
  ending: [],
  trial: ['changeMethod', 'cancel'],
  switch: ['changeMethod', 'pause', 'cancel'],
  plain: ['changeMethod', 'pause', 'cancel'],
};

const ICONS = { changeMethod: 'card', pause: 'pause', cancel: 'x' } as const;

const PLAY_SUBSCRIPTIONS = 'https://play.google.com/store/account/subscriptions';

function Invoices({ plan }: { plan: Subscription }) {
  const strings = useStrings();
  const { subs } = strings;
  const download = useInvoiceDownload();
  if (plan.invoices.length === 0) return null;
  return (
    <View>
      <SectionLabel text={subs.invoices} />
      <Card kind="list" divided>
        {plan.invoices.map(({ id, number, amountPaise, refundedPaise, issuedAt }) => (
          <Row
            key={id}
            leading={<IoMark dir="out" icon="receipt" />}
            title={`${rupees(amountPaise)} · ${shortDate(issuedAt)}`}
            meta={dotted(refundedWords(refundedPaise, strings), number)}
            right={
              <Button
                variant="mini"
                kitIcon="download"
                title="PDF"
                loading={download.isPending && download.variables.number === number}
                onPress={() => download.mutate({ subscriptionId: plan.id, invoiceId: id, number })}
              />
            }
          />
        ))}
      </Card>
    </View>
  );
}

function SubscriptionDetailView({ plan }: { plan: Subscription }) {
  const { c } = useTheme();
  const router = useRouter();
  const { subs, gateNL } = useStrings();
  const isOut = useIsOutsider(plan.communityId);
  const page = useQuery({ ...publicCommunityQuery(plan.communityId), enabled: isOut }).data;
  const community = useCommunityLookup()(plan.communityId) ?? page;
  const changes = usePlanChanges(plan);
  const state = stateOfPlan(plan);
  const titles = { changeMethod: subs.changePayment, pause: subs.pause, cancel: subs.cancel };

  const buy = () => router.push(toHref(`/buy/${plan.productId}?communityId=${plan.communityId}`));
  const payAgain = {
    title: subs.payAgain,
    onPress: () => router.push(toHref(`/growth/payment-failed?subscriptionId=${plan.id}`)),
  };
  const seeCommunity = {
    title: gateNL.seeCommunity,
    onPress: () => router.push(toHref(`/community/${plan.communityId}`)),
  };
  const store = {
    title: subs.openStore,
    onPress: () => void openInBrowser(PLAY_SUBSCRIPTIONS),
  };
  const mains: Partial<Record<SubscriptionState, ButtonProps>> = {
    // Whoever has left finds back to what is paid for.
    ending: isOut ? seeCommunity : plan.route === 'store' ? store : undefined,
    ended: { title: subs.joinAgain, onPress: buy },
    store,
    pending: { title: subs.finishPaying, onPress: buy },
    imported: { title: subs.addPayment, onPress: changes.changeMethod, loading: changes.isChangingMethod },
    failed: payAgain,
    grace: payAgain,
    paused: { title: subs.resume, onPress: changes.resume, loading: changes.isChanging },
  };
  // Why there is none, the cards say.
  const refused = plan.refusal?.code === 'membership.required' ? seeCommunity : undefined;
  const main = plan.refusal ? refused : mains[state];
  return (
    <PurchasePage
      title={subs.oneTitle}
      subtitle={community?.name}
      fallback={toHref('/subscriptions')}
      bar={main && <Button {...main} disabled={changes.isChanging || changes.isChangingMethod} />}
    >
      <PlanStateCards plan={plan} />
      {CHANGES[state].length > 0 ? (
        <View>
          <SectionLabel text={subs.manage} />
          <Stack>
            {plan.paymentMethodChangePending && !planHasFailed(plan) ? (
              <Note kitIcon="info" text={subs.changePending} />
            ) : null}
            <Card kind="list" divided>
              {CHANGES[state].map((change) => {
                const waits = change === 'changeMethod' && changes.isChangingMethod;
                return (
                  <Row
                    key={change}
                    leading={<KitTile icon={ICONS[change]} tone={change === 'cancel' ? 'red' : undefined} />}
                    title={titles[change]}
                    danger={change === 'cancel'}
                    disabled={changes.isChanging || waits}
                    right={waits && <ActivityIndicator color={c.meta} />}
                    chevron={!waits}
                    // The first of two quick taps may have closed a question above it.
                    onPress={() => isSecondTap(0) || changes[change]()}
                  />
                );
              })}
            </Card>
          </Stack>
        </View>
      ) : null}
      <Invoices plan={plan} />
    </PurchasePage>
  );
}

/** One of my plans. */
export function SubscriptionDetail({ subscriptionId }: { subscriptionId: string }) {
  const { subs } = useStrings();
  const query = useQuery(subscriptionsQuery());
  const plan = query.data?.find(({ id }) => id === subscriptionId);
  if (plan) return <SubscriptionDetailView plan={plan} />;
  return (
    <PurchasePage title={subs.title} fallback={toHref('/subscriptions')}>
      {query.isFetching ? (
        <SkeletonRows />
      ) : (
        <ListState query={query} empty={<EmptyState kitIcon="repeat" title={subs.goneTitle} />} />
      )}
    </PurchasePage>
  );
}
