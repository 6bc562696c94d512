import { useQuery } from '@tanstack/react-query';

import type { ReportOrder } from '@/contract/consults';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery } from '@/core/queries/consults';
import { Card } from '@/kit/cards/Card';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { asStackLabel } from '@/kit/page/stackLabels';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { useConsultBack } from '../chat/useConsultBack';
import { OrderRow } from './OrderRow';

const byDue = (a: ReportOrder, b: ReportOrder) => byText(a.dueAt ?? '~', b.dueAt ?? '~');

/** Their page. */
export function StaffOrders({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const back = useConsultBack(communityId);
  const { reports } = useStrings().nicheA.consult;
  return (
    <Screen bar={<SubTop title={reports} onBack={back} />}>
      <StaffToWrite communityId={communityId} />
    </Screen>
  );
}

/** The community's report orders. */
function StaffToWrite({ communityId }: { communityId: string }) {
  const words = useStrings().nicheA.consultManage.write;
  const query = useQuery(allReportOrdersQuery(communityId));
  const orders = query.data ?? [];
  if (!orders.some(({ status }) => status !== 'cancelled'))
    return (
      <ListState
        query={query}
        empty={<EmptyState icon="file-text" title={words.none} body={words.noneBody} />}
      />
    );
  return (
    <Stack>
      <OrdersToWrite {...{ communityId, orders }} />
      <OrdersWritten {...{ communityId, orders }} />
    </Stack>
  );
}

interface OrdersProps {
  communityId: string;
  /** All orders, of which each list shows its own. */
  orders: readonly ReportOrder[];
}

export function OrdersToWrite({ communityId, orders }: OrdersProps) {
  const words = useStrings().nicheA.consultManage.write;
  const rows = orders.filter(({ status }) => status === 'in_progress' || status === 'awaiting_details');
  return <Orders title={words.toWrite} communityId={communityId} orders={rows.toSorted(byDue)} />;
}

/** What came too late can still be sent. */
export function OrdersWritten({ communityId, orders }: OrdersProps) {
  const words = useStrings().nicheA.consultManage.write;
  const having = (wanted: ReportOrder['status']) => orders.filter(({ status }) => status === wanted);
  return (
    <>
      <Orders title={words.missed} communityId={communityId} orders={having('late_refunded')} />
      <Orders title={words.sent} communityId={communityId} orders={having('delivered')} />
    </>
  );
}

for (const lists of [OrdersToWrite, OrdersWritten]) asStackLabel(lists);

function Orders({ title, communityId, orders }: OrdersProps & { title: string }) {
  if (orders.length === 0) return null;
  return (
    <>
      <SectionLabel text={title} count={orders.length} />
      <Card kind="list" divided>
        {orders.map((o) => (
          <OrderRow key={o.id} communityId={communityId} o={o} />
        ))}
      </Card>
    </>
  );
}
