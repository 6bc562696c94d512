import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { CommunityOrder } from '@/contract/teamOrders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ordersQuery } from '@/core/queries/sales';
import { restPaise } from '@/features/selling/refundOrder';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot } from '@/kit/states/NextPageFoot';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { OrderRow } from './OrderRow';
import type { RefundDraft } from './refund';
import { RefundForm } from './RefundForm';
import { useRefund } from './useRefund';

const FILTERS = ['all', 'paid', 'packed', 'shipped', 'delivered', 'refunded'] as const;
const BLANK: RefundDraft = { reason: '', amount: '' };

/** What members ordered in a community, and refunds. */
export function Orders() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const {
    orders,
    manageTab: { home },
  } = useStrings();
  const words = orders.team;
  return (
    <ManagePage communityId={id} section={home.money} purpose={words.purpose}>
      <OrderList communityId={id} />
    </ManagePage>
  );
}

function OrderList({ communityId }: { communityId: string }) {
  const words = useStrings().orders.team;
  const [status, setStatus] = useState<(typeof FILTERS)[number]>('all');
  const query = useInfiniteQuery(ordersQuery(communityId, status));
  const orders = query.data?.pages.flatMap((page) => page.orders) ?? [];
  // As it was when it was picked: the list shows the refund before the platform has answered.
  const [picked, setPicked] = useState<CommunityOrder | null>(null);
  const [draft, setDraft] = useState(BLANK);
  useLeaveGuard(draft);
  const refund = useRefund(communityId, picked, draft, {
    onDone(paise, { buyer }) {
      showToast(words.done(rupees(paise), buyer.name), { icon: 'check' });
      pick(null);
    },
    // With nothing left to give back, the form has nothing to ask.
    onStale: (now) => (restPaise(now) > 0 ? setPicked(now) : pick(null)),
  });
  function pick(order: CommunityOrder | null) {
    setPicked(order);
    setDraft(BLANK);
    refund.reset();
  }
  return (
    <Stack>
      <ToolChips
        scroll
        variant="radio"
        options={FILTERS.map((key) => ({ key, label: words.filters[key] }))}
        isOn={(key) => key === status}
        onPick={(key) => {
          setStatus(key);
          pick(null);
        }}
      />
      {orders.length === 0 ? (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="receipt"
              title={status === 'all' ? words.none : words.noneOfKind}
              body={status === 'all' ? words.noneBody : null}
            />
          }
        />
      ) : null}
      {orders.map((order) => {
        const isPicked = order.id === picked?.id;
        return (
          <OrderRow
            key={order.id}
            order={order}
            picked={isPicked}
            onPick={() => !refund.isPending && pick(isPicked ? null : order)}
          >
            {isPicked ? (
              <RefundForm
                order={picked}
                draft={draft}
                onChange={setDraft}
                onSend={() => refund.mutate(order.id)}
                sending={refund.isPending}
                error={refund.error}
              />
            ) : null}
          </OrderRow>
        );
      })}
      {query.hasNextPage && !query.isFetchingNextPage && !query.isFetchNextPageError ? (
        <Button variant="secondary" title={words.older} onPress={() => void query.fetchNextPage()} />
      ) : null}
      <NextPageFoot query={query} />
    </Stack>
  );
}
