/*
 * Breaks the amount of a quote down into items, delivery, gift wrapping and discount.
 */
import type { MarketQuote } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';

import { bagCount, type BagLine, linesInStock } from '../bag/bagLines';
import { BillLine } from '../kit/BillLine';

/** Adds up to the amount to pay, to the paisa. */
export function Bill({ lines, quote }: { lines: readonly BagLine[]; quote: MarketQuote }) {
  const {
    checkout,
    community: { shop },
    market,
  } = useStrings();
  const { bag } = shop;
  // Amounts are taken from the quote as they are, and only the count comes from the bag: with 3
  // shirts in stock and a mug that isn't, it says 3. Delivery at 0 is shown as free, but only for
  // goods. Wrapping and discount have no row at 0, and a discount of 5000 paise is shown as -5000,
  // so that the rows add up.
  const { itemsPaise, shippingPaise, giftWrapPaise, discountPaise } = quote;
  return (
    <Card style={{ gap: 10 }}>
      <BillLine label={bag.items(bagCount(linesInStock(lines, quote)))} value={rupees(itemsPaise)} />
      {quote.physical ? (
        <BillLine
          label={bag.delivery}
          value={shippingPaise ? rupees(shippingPaise) : market.free}
          green={!shippingPaise}
        />
      ) : null}
      {giftWrapPaise > 0 ? <BillLine label={checkout.order.wrapping} value={rupees(giftWrapPaise)} /> : null}
      {discountPaise > 0 ? <BillLine label={bag.save} value={rupees(-discountPaise)} green /> : null}
    </Card>
  );
}
