import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { earningsOrdersQuery } from '@/core/queries/earnings';
import { useMutation } from '@/core/writes/useMutation';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { TopButton } from '@/kit/buttons/TopButton';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { saveOrderInvoice } from './saveOrderInvoice';

/** The invoices of a community's orders, each to save. */
export function Invoices({ communityId }: { communityId: string }) {
  const { earnings } = useStrings();
  const orders = useQuery(earningsOrdersQuery([communityId]));
  const invoiced = orders.data?.filter(({ invoiceNumber }) => invoiceNumber) ?? [];
  const { mutate } = useMutation({
    mutationFn: (orderId: string) => saveOrderInvoice(communityId, orderId),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  if (!invoiced.length) {
    return (
      <ListState
        query={orders}
        empty={<EmptyState kitIcon="receipt" title={earnings.noInvoices} body={earnings.noInvoicesBody} />}
      />
    );
  }
  return (
    <Card kind="list">
      {invoiced.map(({ id, invoiceNumber, buyer, items, totalPaise, paidAt, createdAt }) => (
        <Row
          key={id}
          title={items[0]?.name ?? invoiceNumber!}
          meta={[buyer.name, rupees(totalPaise), shortDate(paidAt ?? createdAt)].join(' · ')}
          right={
            <TopButton
              kitIcon="download"
              label={earnings.invoiceOf(invoiceNumber!)}
              onPress={() => mutate(id)}
            />
          }
        />
      ))}
    </Card>
  );
}
