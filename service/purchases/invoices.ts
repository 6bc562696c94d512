/*
 * Prints invoices as PDF, for single orders and for the payments of a plan, to the buyer and to
 * those who run the community. Both kinds are first brought into one shape, which invoiceFile lays
 * out as rows. Seller and buyer details kept on the order come before today's, so a later change
 * of name leaves an issued bill alone.
 */
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { replyFile } from '../frame/Reply';
import { sellerIn } from '../money/sellerIn';
import { orderBy, ordersOf } from '../money/storedOrders';
import type { StoredSubscription } from '../money/storedSubscriptions';
import { memberPlanBy } from '../money/subscribers';
import type { Seller, StoredOrder } from '../money/StoredOrder';
import { deletionOf } from '../signIn/enter';
import { mayManage, personBy } from '../world/access';
import { printPage, type Printed } from '../world/pdfPage';
import type { World } from '../world/World';
import { myPlanBy } from './planActions';

/**
 * The first entry of buyer is the name, and further ones get a line each. Money is in paise, and a
 * discount is a negative line.
 */
interface Invoice {
  number: string;
  issuedAt: string;
  seller: Seller;
  buyer: string[];
  lines: [label: string, paise: number][];
  totalPaise: number;
}

/**
 * Groups digits the Indian way: 12345600 paise become "Rs 1,23,456.00".
 */
const amount = (paise: number) => `Rs ${(paise / 100).toLocaleString('en-IN', { minimumFractionDigits: 2 })}`;

export async function invoiceFile({ number, issuedAt, seller, buyer, lines, totalPaise }: Invoice) {
  // The day is the one in India: a payment at 20:00 UTC is dated the day after.
  const day = new Date(issuedAt).toLocaleDateString('en-IN', { dateStyle: 'long', timeZone: 'Asia/Kolkata' });
  // A row has one cell, or a label and an amount; an empty row leaves a gap. Lines of zero are
  // dropped, and labels are cut at 64 characters to keep them short of the amounts.
  const rows = [
    [`Number: ${number}`],
    [`Date: ${day}`],
    [`Sold by: ${seller.name}`],
    ...(seller.gstin ? [[`GSTIN: ${seller.gstin}`]] : []),
    // On one line, the page ends before the number of a firm with a long name.
    ...[`Billed to: ${buyer[0]}`, ...buyer.slice(1)].map((line) => [line]),
    [],
    ...lines.filter(([, paise]) => paise !== 0).map(([label, paise]) => [label.slice(0, 64), amount(paise)]),
    [],
    ['Total, taxes included', amount(totalPaise)],
    [],
    ['A test invoice: no money has moved.'],
  ];
  // PDF measures height from the bottom, so y shrinks by 20 with each row: the amount in row 3
  // stands at x 450, y 660.
  const printed = rows.flatMap((cells, row) =>
    cells.map((text, column): Printed => ({ text, x: column ? 450 : 60, y: 720 - row * 20, size: 11 })),
  );
  // Whoever has no GST number may issue no tax invoice.
  const text = seller.gstin ? 'Tax invoice' : 'Invoice';
  return replyFile(await printPage([{ text, x: 60, y: 760, size: 22 }, ...printed]), 'application/pdf');
}

/** Invoices outlive the account that they were made out to. */
function billedTo(world: World, buyerId: string) {
  const buyer = personBy(world, buyerId);
  return deletionOf(buyer).billedAs ?? buyer.displayName;
}

/**
 * With a firm on the order, its name and GST number replace the person's name.
 */
const buyerOn = (world: World, { invoiceBuyer, buyerId }: Pick<StoredOrder, 'invoiceBuyer' | 'buyerId'>) =>
  invoiceBuyer ? [invoiceBuyer.company, `GSTIN ${invoiceBuyer.gstin}`] : [billedTo(world, buyerId)];

/**
 * Used in places where a value is needed, which relies on refuse breaking off the request instead
 * of returning.
 */
const noInvoice = () => refuse(404, 'invoice.not_found', 'There is no invoice for this');

/**
 * The total is the order's own, not a sum of these lines. No discount gives -0, which also counts
 * as zero and isn't printed.
 */
function orderInvoice(world: World, order: StoredOrder) {
  const { invoiceNumber, communityId } = order;
  return invoiceFile({
    number: invoiceNumber ?? noInvoice(),
    issuedAt: order.paidAt ?? order.createdAt,
    seller: order.seller ?? sellerIn(world, communityId),
    buyer: buyerOn(world, order),
    lines: [
      ...order.items.map(({ name, quantity, unitPricePaise }): [string, number] => [
        `${quantity} x ${name}`,
        quantity * unitPricePaise,
      ]),
      ['Discount', -order.discountPaise],
      [order.parcel?.giftWrap ? 'Delivery and wrapping' : 'Delivery', order.shippingPaise],
    ],
    totalPaise: order.totalPaise,
  });
}

on('GET /v1/me/orders/{orderId}/invoice.pdf', ({ world, me, path }) =>
  orderInvoice(world, orderBy(world, path.orderId, me)),
);

on('GET /v1/communities/{communityId}/orders/{orderId}/invoice.pdf', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  // Looked up without a buyer, so the comparison with the community is what keeps managers to
  // their own orders.
  const order = orderBy(world, path.orderId);
  return order.communityId === community.id ? orderInvoice(world, order) : noInvoice();
});

function planInvoice(world: World, plan: StoredSubscription, invoiceId: string) {
  const invoice = plan.invoices.find(({ id }) => id === invoiceId) ?? noInvoice();
  const { number, issuedAt, amountPaise, interval } = invoice;
  // The order, found by the invoice's id, tells the seller, buyer and name as they were when
  // bought. Without it, the plan's present details stand in; amount and interval come from the
  // invoice either way.
  const order = ordersOf(world).find(({ id }) => id === invoiceId);
  return invoiceFile({
    number,
    issuedAt,
    seller: order?.seller ?? sellerIn(world, plan.communityId),
    buyer: buyerOn(world, order ?? plan),
    lines: [[`${order?.items[0]?.name ?? plan.product.name}, one ${interval}`, amountPaise]],
    totalPaise: amountPaise,
  });
}

on('GET /v1/me/subscriptions/{subscriptionId}/invoices/{invoiceId}/invoice.pdf', ({ world, me, path }) =>
  planInvoice(world, myPlanBy(world, me, path.subscriptionId), path.invoiceId),
);

on(
  'GET /v1/communities/{communityId}/subscriptions/{subscriptionId}/invoices/{invoiceId}/invoice.pdf',
  ({ world, me, path }) => planInvoice(world, memberPlanBy(world, me, path), path.invoiceId),
);
