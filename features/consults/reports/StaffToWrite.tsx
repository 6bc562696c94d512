import { useQuery } from '@tanstack/react-query';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery } from '@/core/queries/consults';
import { Card } from '@/kit/cards/Card';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { useConsultBack } from '../chat/useConsultBack';
import { OrderRow } from './OrderRow';

const byDue = (a: ReportOrder, b: ReportOrder) => (a.dueAt ?? '~').localeCompare(b.dueAt ?? '~');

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

/** The community's report orders: what is to write, what came too late, what is out. */
function StaffToWrite({ communityId }: { communityId: string }) {
  const words = useStrings().nicheA.consultManage.write;
  const query = useQuery(allReportOrdersQuery(communityId));
  const orders = query.data ?? [];
  const having = (...statuses: ReportOrder['status'][]) =>
    orders.filter(({ status }) => statuses.includes(status));
  const lists = [
    { title: words.toWrite, rows: having('in_progress', 'awaiting_details').toSorted(byDue) },
    { title: words.missed, rows: having('late_refunded') },
    { title: words.sent, rows: having('delivered') },
  ].filter(({ rows }) => rows.length > 0);
  if (lists.length === 0)
    return (
      <ListState
        query={query}
        empty={<EmptyState icon="file-text" title={words.none} body={words.noneBody} />}
      />
    );
  return (
    <Stack>
      {lists.flatMap(({ title, rows }) => [
        <SectionLabel key={title} text={title} count={rows.length} />,
        <Card key={`${title} rows`} kind="list" divided>
          {rows.map((o) => (
            <OrderRow key={o.id} communityId={communityId} o={o} />
          ))}
        </Card>,
      ])}
    </Stack>
  );
}
