/*
 * Lists the member's report orders in one community, each with a line on where it stands and a
 * press that opens it. The line follows from the order's status, with a due or delivery time
 * worked in where there is one.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery } from '@/core/queries/consults';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { dayOf } from '../consultTimes';
import { reportTile } from '../consultWords';
import { Section } from '../pieces/Section';
import { useCreatorName } from './useCreatorName';
import { useReadyBy } from './useReadyBy';

/** The reports that I ordered here; nothing without any. */
export function MyReports({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().nicheA.consult;
  const { short } = useCreatorName(communityId);
  const readyBy = useReadyBy();
  // Loading and a failed fetch count as no orders, so the section stays away instead of putting a
  // spinner or an error into the page around it.
  const orders = useQuery(allReportOrdersQuery(communityId)).data ?? [];
  const lineOf = ({ status, dueAt, deliveredAt }: ReportOrder) => {
    if (status === 'awaiting_details') return words.report.detailsTitle;
    if (status === 'in_progress') return dueAt ? readyBy(dueAt) : words.report.writing(short);
    if (status === 'late_refunded') return words.refunded;
    if (status === 'cancelled') return words.report.cancelled;
    // Whatever status is left, delivered among them, reads as ready, with the day added if
    // deliveredAt is set.
    return deliveredAt ? `${words.report.ready} · ${dayOf(deliveredAt)}` : words.report.ready;
  };
  // Must stay below the hooks, as the number of orders can change between renders.
  if (orders.length === 0) return null;
  return (
    <Section text={words.myReports}>
      <Card kind="list" divided>
        {orders.map((order) => (
          <Row
            key={order.id}
            wrap
            chevron
            leading={<KitTile round {...reportTile(order.reportType.title)} />}
            title={order.reportType.title}
            meta={lineOf(order)}
            onPress={() =>
              router.push({
                pathname: '/community/[id]/consult/reports/[orderId]',
                params: { id: communityId, orderId: order.id },
              })
            }
          />
        ))}
      </Card>
    </Section>
  );
}
