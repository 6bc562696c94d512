/*
 * Runs the check of one order, repair included, as soon as the screen appears and shows the
 * outcome as rows. The mutation's answer holds the state before and after the repair, and
 * everything on the screen is derived from comparing the two. One props object feeds the header,
 * card and buttons drawn by BuyPay20, while this code decides which of those parts appear.
 */
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Order } from '@/contract/orders';
import type { CheckedThing } from '@/contract/purchases';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { readAgainWhenPaid } from '@/features/payments/readAgainWhenPaid';
import { orderHelpHref } from '@/features/market/marketHrefs';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import type { RowItem } from '@/kit/design/RowItem';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/Strings';

import { titleOfOrder } from '../orders/orderList';
import { PURCHASES_HREF } from '../purchaseHrefs';
import {
  BuyPay20ActionBar as CheckOrOpen,
  BuyPay20Card as WhatYouPaidFor,
  BuyPay20Card2 as ReportTheRest,
  BuyPay20Header as AccessHeader,
  BuyPay20Note as WhatFixedMeans,
  type BuyPay20Props as AccessProps,
  BuyPay20Purpose as AccessPurpose,
} from './BuyPay20';
import { checkOrder } from './checkOrder';

/**
 * Follows the return type of checkOrder, so a change there shows up here as a type error.
 */
type Checked = Awaited<ReturnType<typeof checkOrder>>;

/**
 * The thing must come from the after answer. A course closed in before and open now is 'fixed',
 * one open in both is 'open', and one still closed is 'missing' whatever it was before.
 */
function stateOf({ id, open }: CheckedThing, { before }: Checked) {
  if (!open) return 'missing';
  return before.things.some((thing) => thing.id === id && !thing.open) ? 'fixed' : 'open';
}

const rowOf = (isGood: boolean, text: string, meta: string, tag: string): RowItem => ({
  text,
  meta,
  lead: isGood ? { k: 'io', dir: 'in', icon: 'check' } : { k: 'io', dir: 'out', icon: 'alert' },
  ends: [{ k: isGood ? 'tag-green' : 'tag-red', text: tag }],
});

/**
 * The payment row comes first, then one row per thing in the order of the answer. Only the verdict
 * 'unpaid' turns the payment row red; a 'missing' verdict still counts as paid.
 */
function rowsOf(order: Order, checked: Checked, orders: Strings['orders']) {
  const texts = orders.access;
  const isPaid = checked.after.verdict !== 'unpaid';
  // An order without a payment time shows the day it was created.
  const paid = dotted(
    rupees(order.totalPaise),
    refundedWords(order.refundedPaise, { orders }),
    shortDate(order.paidAt ?? order.createdAt),
  );
  return [
    rowOf(isPaid, texts.payment, paid, isPaid ? texts.received : texts.notKept),
    ...checked.after.things.map((thing) => {
      // The state doubles as a key into the texts, so 'fixed' needs both fixed and fixedMeta.
      // Renaming a state means renaming its two strings.
      const state = stateOf(thing, checked);
      return rowOf(thing.open, thing.name, texts[`${state}Meta`], texts[state]);
    }),
  ];
}

/** Checks an order as soon as it is shown, and tells what came of it. */
export function AccessCheck({ order, onBack }: { order: Order; onBack: () => void }) {
  const router = useRouter();
  const { orders, polishL } = useStrings();
  const community = useCommunityLookup()(order.communityId);
  const {
    mutate,
    data: checked,
    error,
    isPending,
  } = useMutation({
    mutationFn: checkOrder,
    // checkOrder hands back one object twice when nothing was missing or the repair call failed.
    // Comparing by identity therefore reads data again only after a repair call that answered.
    onSuccess: ({ before, after }) => before !== after && readAgainWhenPaid(),
  });
  // Checks on mount and again for another order id. This relies on mutate staying the same
  // function between renders; a new one each time would start the check over.
  useEffect(() => mutate(order.id), [mutate, order.id]);

  const things = checked?.after.things ?? [];
  // Looks at the state after the repair, so a course that was just opened can be offered. Without
  // one, the main button leads to the purchases instead.
  const course = things.find(({ kind, open }) => kind === 'course' && open);
  const design: AccessProps = {
    subPart: community?.name ?? orders.invoiceTitle,
    onBack,
    rows1: checked ? rowsOf(order, checked, orders) : [],
    onGetHelpWithTheGroup: () => router.push(orderHelpHref(titleOfOrder(order, orders))),
    onCheckAgain: () => mutate(order.id),
    onOpenCourse: course
      ? () => router.push(toHref(`/courses/${course.id}`))
      : () => router.replace(PURCHASES_HREF),
    buttons: {
      onCheckAgain: { loading: isPending },
      onOpenCourse: course ? {} : { title: polishL.goToPurchases },
    },
  };
  return (
    <View style={styles.fill}>
      <Screen bar={<AccessHeader {...design} />} lowBloom={false} style={styles.body}>
        <AccessPurpose />
        {checked ? (
          <WhatYouPaidFor {...design} />
        ) : (
          <ListState query={{ data: undefined, error, refetch: () => mutate(order.id) }} />
        )}
        {checked && things.some((thing) => stateOf(thing, checked) === 'fixed') ? <WhatFixedMeans /> : null}
        {checked?.after.verdict === 'missing' ? <ReportTheRest {...design} /> : null}
      </Screen>
      <CheckOrOpen {...design} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { gap: 14, paddingTop: 12, paddingBottom: 140 },
});
