/*
 * Sells one written report. OrderReport looks the type up and hands it to Order; without it, the
 * page shows a loader or a way back to the list. In Order, a press on the button leads through the
 * intake questions to the checkout, for which makeOrder creates the order on the server. Once
 * payment is reported, showOrder looks for the new order and replaces this page with it, while
 * isPaid keeps the button busy.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ReportType } from '@/contract/consults';
import { SaidError } from '@/core/api/SaidError';
import { byText } from '@/core/format/byText';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery, reportOrdersKey, reportTypesQuery } from '@/core/queries/consults';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { openPaymentsFor } from '@/features/payments/open/useOpenPayments';
import { usePayCheckout } from '@/features/payments/usePayCheckout';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { reportTile } from '../consultWords';
import { BillLine, BillTotal } from '../pieces/bill';
import { useConsultBack } from '../chat/useConsultBack';
import { orderReport, readReportTypes } from './reportCalls';
import { useCreatorName } from './useCreatorName';

/** Where a member orders one written report: its terms, its questions, its payment. */
export function OrderReport({ communityId, reportTypeId }: { communityId: string; reportTypeId: string }) {
  const router = useRouter();
  const back = useConsultBack(communityId);
  const words = useStrings().nicheA.consult;
  const { community } = useCreatorName(communityId);
  const types = useQuery(reportTypesQuery(communityId));
  // An archived type counts as not found, so a link to it ends at the page that says it is gone.
  // Before the types arrive this is undefined as well; types.data tells the two cases apart below.
  const type = types.data?.find(({ id, archivedAt }) => id === reportTypeId && !archivedAt);
  const top = <SubTop title={words.report.orderTitle} subtitle={community} onBack={back} />;
  if (type) return <Order communityId={communityId} type={type} top={top} />;
  return (
    <Screen bar={top}>
      {types.data ? (
        <EmptyState
          icon="file-text"
          title={words.report.gone}
          body={words.report.goneBody}
          action={words.report.seeAll}
          onAction={() => router.replace(toHref(`/community/${communityId}/consult/reports`))}
        />
      ) : (
        <PageLoad query={types} communityId={communityId} communityName={community} />
      )}
    </Screen>
  );
}

function Order({ communityId, type, top }: { communityId: string; type: ReportType; top: React.ReactNode }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const {
    buy,
    nicheA: { consult: words },
  } = useStrings();
  const { short } = useCreatorName(communityId);
  // On a slow network the order takes seconds to open: until then, this page would sell a second one.
  const [isPaid, setPaid] = useState(false);
  // Both the gate and the fetch in makeOrder use this owner, so that the answers asked for and the
  // answers sent belong to the same form.
  const owner = { ownerType: 'report_type', ownerId: type.id } as const;
  const gate = useIntakeGate(communityId, [owner]);
  const price = rupees(type.pricePaise);

  // The flag is set before the first await, because the button has to be blocked during the fetch
  // that follows.
  async function showOrder() {
    setPaid(true);
    await client.invalidateQueries({ queryKey: reportOrdersKey(communityId) });
    // Asked for afresh with staleTime 0, as a cached list could lack the order just paid. A
    // failure becomes an empty list: the member then lands on the list of reports, not on an error
    // right after paying.
    const orders = await client
      .fetchQuery({ ...allReportOrdersQuery(communityId), staleTime: 0 })
      .catch(() => []);
    // The same type can have been ordered before, so the latest one is taken, by payment time or,
    // without one, by creation time.
    const newest = orders
      .filter(({ reportType }) => reportType.id === type.id)
      .toSorted((a, b) => byText(b.paidAt ?? b.createdAt, a.paidAt ?? a.createdAt))[0];
    const list = `/community/${communityId}/consult/reports`;
    // Replaces rather than pushes, so that going back does not return to a page that sells what
    // was just bought.
    router.replace(toHref(newest ? `${list}/${newest.id}` : list));
  }
  const checkout = usePayCheckout(() => void showOrder(), type.id);

  // Gives the checkout what is to be paid. The form is read anew because its myAnswerId may have
  // come into being moments ago, in the gate.
  async function makeOrder() {
    const [{ form }, types] = await Promise.all([
      client.fetchQuery({
        ...intakeByOwnerQuery(communityId, owner.ownerType, owner.ownerId),
        staleTime: 0,
      }),
      readReportTypes(client, communityId),
    ]);
    // Days and changes are promised as they stand when it is ordered.
    const now = types.find(({ id }) => id === type.id);
    // Terms that got worse stop the order before anything is created. Shown 48 hours and 1 free
    // change, a member is stopped if it is now 72 hours or 0 changes, but not if it is 24 hours or
    // 2 changes. The price is not compared here; the amount shown goes to checkout.pay as
    // shownPaise.
    if (now && (now.dueHours > type.dueHours || now.freeChanges < type.freeChanges))
      throw new SaidError(words.report.changed);
    return (await orderReport(communityId, type.id, form?.myAnswerId)).checkout;
  }
  const pay = () => void checkout.pay(makeOrder, { shownPaise: type.pricePaise });
  function start() {
    // An order that may be paid by now took its answers along. Whoever gave them anew would pay a second time.
    if (openPaymentsFor([type.id]).length > 0) return pay();
    // Hands over pay as what follows the questions, which are announced as step 1 of 2.
    return gate.run(pay, { step: 1, of: 2, next: words.report.pay(price) });
  }

  return (
    <ActionScreen
      top={top}
      bar={
        <Button
          send
          title={isPaid ? buy.paid : (checkout.label ?? words.report.pay(price))}
          loading={checkout.busy || isPaid}
          onPress={start}
        />
      }
    >
      <Stack style={{ paddingTop: 12 }}>
        <Card kind="list">
          <Row
            wrap
            big
            leading={<KitTile round size={46} {...reportTile(type.title)} />}
            title={type.title}
            meta={type.description}
          />
        </Card>
        <Card>
          <BillLine label={words.report.ready} value={words.report.within(type.dueHours)} />
          {type.freeChanges > 0 ? (
            <BillLine label={words.report.changes} value={words.report.changesCount(type.freeChanges)} />
          ) : null}
          <BillTotal label={words.report.price} value={price} />
        </Card>
        {gate.next ? (
          <Note kitIcon="edit" text={words.report.answersNext(gate.next.fields.length)} />
        ) : (
          <Note kitIcon="edit" text={words.howWritesMeta(short)} />
        )}
        <Note kitIcon="shield" tone="mint" title={words.howRefund} text={words.howRefundMeta} />
      </Stack>
    </ActionScreen>
  );
}
