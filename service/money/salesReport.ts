import { reportFiles } from '../creators/reportFiles';
import { csvCell, typedCell } from '../frame/csv';
import { indiaMoment } from '../learning/indiaDays';
import { ledgerOf } from './ledger';
import { ordersOf } from './storedOrders';

const rupees = (paise: number) => csvCell((paise / 100).toFixed(2));

/** What came in, and what went back to buyers. */
reportFiles.sales = {
  columns: ['date', 'what', 'item', 'member', 'paid_inr', 'fee_inr', 'earned_inr', 'order'],
  rows(world, { id }) {
    const numbers = new Map(ordersOf(world).map((order) => [order.id, order.number]));
    return ledgerOf(world)
      .filter(({ communityId, kind }) => communityId === id && (kind === 'sale' || kind === 'refund'))
      .map((line) => [
        csvCell(indiaMoment(line.occurredAt)),
        csvCell(line.kind),
        typedCell(line.itemName),
        typedCell(line.payerName),
        rupees(line.grossPaise),
        rupees(line.feePaise),
        rupees(line.availablePaise + line.heldPaise),
        csvCell(line.ofOrder && (numbers.get(line.ofOrder) ?? line.ofOrder)),
      ])
      .toReversed();
  },
};
