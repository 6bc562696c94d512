import { csvCell, typedCell } from '@/contract/agreed/csv';
import { reportFiles } from '../creators/reportFiles';
import { indiaMoment } from '../frame/indiaDays';
import { ledgerOf, type StoredLine } from './ledger';
import { joinMinutes } from './statement';
import { ordersOf } from './storedOrders';

const rupees = (paise: number) => csvCell((paise / 100).toFixed(2));

const KINDS: StoredLine['kind'][] = ['sale', 'refund', 'credit_spend', 'tip'];

const itemOf = ({ kind, itemName, consultSessionId }: StoredLine) =>
  kind === 'credit_spend' ? (consultSessionId ? 'Paid chat' : 'Paid question') : itemName;

/** What came in, and what went back to buyers. */
reportFiles.sales = {
  columns: [
    'date',
    'what',
    'item',
    'member',
    'paid_inr',
    'fee_inr',
    'earned_inr',
    'order',
    'invoice',
    'buyer_gstin',
    'coupon',
  ],
  rows(world, { id }) {
    const orders = new Map(ordersOf(world).map((order) => [order.id, order]));
    // What is paid in parts has its code on the first of them.
    const ticketCodes = new Map(
      [...orders.values()].flatMap(({ couponCode, paidAt, items: [item] }) =>
        couponCode && paidAt && item?.sold === 'ticket' ? [[item.ref, couponCode]] : [],
      ),
    );
    const lines = ledgerOf(world).filter(
      ({ communityId, kind }) => communityId === id && KINDS.includes(kind),
    );
    return joinMinutes(lines)
      .filter(({ grossPaise }) => grossPaise !== 0)
      .map((line) => ({ line, order: orders.get(line.ofOrder ?? '') }))
      .map(({ line, order }) => [
        csvCell(indiaMoment(line.occurredAt)),
        csvCell(line.kind),
        typedCell(itemOf(line)),
        typedCell(line.payerName),
        rupees(line.grossPaise),
        rupees(line.feePaise),
        rupees(line.availablePaise + line.heldPaise),
        csvCell(order?.number ?? line.ofOrder),
        csvCell(order?.invoiceNumber),
        // A firm gets its tax back only on what its seller has reported under this number.
        csvCell(order?.invoiceBuyer?.gstin),
        // Whoever gets a share of what their code brings counts it here, without what went back.
        typedCell(order?.couponCode ?? ticketCodes.get(order?.items[0]?.ref ?? null)),
      ])
      .toReversed();
  },
};
