import { detailsPlain } from '@/kit/richText/details';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { shopArt } from '@/features/market/shopArt';

import { amountOf, firstLine, priceOf } from '../buyWords';
import { ArtRow, PersonRow } from '../rows/artRows';
import { type Builder, newRow, redrawn, withRows } from './Dressing';
import type { DressGiven } from './useDressReads';

type Build = Builder<DressGiven>;

/** Members meet test series and programs in sections of their own, not a second time in the shop. */
export const shop: Build = (section, { niche, creator, series, programs }) => {
  const elsewhere = new Set([...series, ...programs].map(({ productId }) => productId));
  const rows = section.rows.filter(({ key }) => creator || !elsewhere.has(key));
  const counted = { ...section, count: rows.length, empty: rows.length === 0 };
  if (niche === 'fitness')
    return { ...counted, rows, products: false, heading: section.label, ...(creator && { onAll: 3 }) };
  return { ...counted, rows: rows.map((row, at) => ({ ...row, ...shopArt(niche, at) })) };
};

export const ask: Build = (section, { askCredits, creatorName, creatorPhoto, strings }) => {
  const words = strings.nicheB.buyRows;
  const headed = { ...section, heading: section.label };
  const [first] = section.rows;
  if (!first || !askCredits) return headed;
  const element = (
    <PersonRow
      name={creatorName}
      photo={creatorPhoto}
      title={words.askPrice(firstName(creatorName) || creatorName, askCredits)}
      meta={words.oneQuestion}
      mini={words.ask}
      onPress={first.onPress}
    />
  );
  return { ...headed, rows: [{ ...first, element }] };
};

export const madeToOrder: Build = (section, { styles, strings, go }) => {
  const words = strings.nicheB.buyRows;
  const rows = styles.map(({ id, name, pricePaise, priceMode, readyDays, description }) => {
    const amount = amountOf(pricePaise);
    const title = dotted(name, amount && (priceMode === 'from' ? words.from(amount) : amount));
    return newRow(
      section,
      id,
      title,
      () => go(`made-to-order/style/${id}`),
      (row) => (
        <ArtRow
          {...row}
          icon="box"
          art="gold"
          meta={readyDays ? words.readyIn(readyDays) : firstLine(detailsPlain(description))}
          mini={words.order}
        />
      ),
    );
  });
  const named = { ...section, label: words.madeToOrder, heading: words.madeToOrder };
  return withRows(named, rows, { count: rows.length });
};

export const one: Build = (section, { niche, data, creatorName, creatorPhoto, strings }) => {
  if (niche !== 'careers' && niche !== 'wellness') return section;
  const isCareers = niche === 'careers';
  const rows = redrawn(section, data.callTypes, (type, { onPress }) => {
    const price = priceOf(type.pricePaise, strings);
    return (
      <PersonRow
        name={creatorName}
        photo={creatorPhoto}
        title={dotted(type.title, strings.nicheB.buyRows.minutes(type.durationMinutes), isCareers && price)}
        meta={dotted(firstLine(type.description), !isCareers && price)}
        mini={strings.community.buy.verbs.book}
        onPress={onPress}
      />
    );
  });
  return withRows(section, rows, isCareers ? { onAll: 1 } : { heading: section.label });
};

/** Beside a shop, what can be ordered comes before the way to the chat. */
export const consult: Build = (section, { dress }) =>
  dress.shopLed
    ? {
        ...section,
        rows: section.rows.toSorted((a, b) => Number(a.key === 'consult') - Number(b.key === 'consult')),
      }
    : section;
