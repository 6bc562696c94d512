import type { UseQueryResult } from '@tanstack/react-query';

import type { MarketQuote } from '@/contract/market';
import { useErrorText } from '@/core/api/useErrorText';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { type BagLine, priceChanges, sameLine, stockChanges } from '../bag/bagLines';
import { useBag } from '../bag/useBag';

interface QuoteNotesProps {
  lines: readonly BagLine[];
  read: UseQueryResult<MarketQuote>;
  /** Has an offer that another one keeps out. */
  leftOut?: BagLine;
}

/** Where the shop of now differs from the bag, or that it could not be asked. */
export function QuoteNotes({ lines, read, leftOut }: QuoteNotesProps) {
  const { checkout, common } = useStrings();
  const explain = useErrorText();
  const setQuantity = useBag((bag) => bag.setQuantity);
  const setUnitPrice = useBag((bag) => bag.setUnitPrice);
  const remove = useBag((bag) => bag.remove);
  const texts = checkout.order;
  const mini = (title: string, onPress: () => void) => (
    <Button variant="mini" title={title} onPress={onPress} />
  );
  if (read.error)
    return (
      <Note
        tone="red"
        kitIcon="alert"
        title={texts.noPrice}
        text={explain(read.error)}
        action={mini(common.retry, () => void read.refetch())}
      />
    );
  const quoted = read.data?.lines ?? [];
  const gone = lines.flatMap((line) => {
    const now = quoted.find((each) => sameLine(each, line));
    return now && !now.inStock && (now.owned || !now.stockLeft) ? [{ ...line, now }] : [];
  });
  const twice = lines.filter(({ comesWith }) => comesWith);
  return (
    <>
      {leftOut ? <Note tone="gold" kitIcon="tag" text={texts.oneOffer(leftOut.name)} /> : null}
      {gone.map(({ productId, variantId, name, variantLabel, mustChoose, now }) => (
        <Note
          key={`${productId}:${variantId}:gone`}
          tone="gold"
          kitIcon="bag"
          text={
            now.owned
              ? texts.owned(name)
              : now.forPaid
                ? texts.forPaid(name)
                : mustChoose
                  ? texts.mustChoose(name)
                  : texts.soldOut([name, variantLabel].filter(Boolean).join(' · '))
          }
          action={mini(texts.takeOut, () => remove(productId, variantId))}
        />
      ))}
      {twice.map(({ productId, variantId, name, comesWith = '' }) => (
        <Note
          key={`${productId}:${variantId}:twice`}
          tone="gold"
          kitIcon="bag"
          text={texts.comesWith(name, comesWith)}
          action={mini(texts.takeOut, () => remove(productId, variantId))}
        />
      ))}
      {stockChanges(lines, quoted).map(({ key, productId, variantId, name, to }) => (
        <Note
          key={key}
          tone="gold"
          kitIcon="box"
          text={texts.fewer(name, to)}
          action={mini(texts.take(to), () => setQuantity(productId, variantId, to))}
        />
      ))}
      {priceChanges(lines, quoted).map(({ key, productId, variantId, name, from, to }) => (
        <Note
          key={key}
          tone={to > from ? 'gold' : 'mint'}
          kitIcon="tag"
          text={texts.newPrice(name, rupees(from), rupees(to))}
          action={mini(texts.ok, () => setUnitPrice(productId, variantId, to))}
        />
      ))}
    </>
  );
}
