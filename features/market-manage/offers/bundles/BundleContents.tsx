/*
 * Lists what can go into a bundle as switch rows: plans, priced courses, downloads, and chosen
 * items that are no longer on offer. Three queries supply the rows, and each shows its own as soon
 * as it has data. The component keeps no state: `items` says which rows are on, and a press hands
 * `onChange` a new list made by `toggled` or `withMonths`. Rows and items are matched by
 * `productId`.
 */
import { Fragment } from 'react';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useGiftOptions, useMarketCourses } from '@/features/market/marketReads';
import { useManageProducts } from '@/features/market/sellerReads';
import { Segmented } from '@/kit/choices/Segmented';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { ListState } from '@/kit/states/ListState';

import { Art } from '../Art';
import { type BundleItem, toggled, withMonths } from './bundleItems';

/**
 * The lengths a plan can have in a bundle. A plan is switched on with 3 months, so 3 has to stay
 * among them for that choice to show as picked.
 */
const MONTHS = [1, 3, 6, 12];

interface BundleContentsProps {
  communityId: string;
  items: BundleItem[];
  onChange: (items: BundleItem[]) => void;
}

/** The plans, courses and downloads that a bundle can open. */
export function BundleContents({ communityId, items, onChange }: BundleContentsProps) {
  const { bundleForm: words, market } = useStrings();
  const planList = useGiftOptions(communityId);
  const catalogue = useMarketCourses(communityId);
  const shop = useManageProducts(communityId);
  // The first query without data, or undefined once all three have theirs. Its state is drawn
  // under the rows that are already there.
  const awaited = [planList, catalogue, shop].find(({ data }) => !data);
  const plans = planList.data?.plans ?? [];
  // A course without a price, or with a price of 0, is left out. `id` only serves the row;
  // `productId` is what goes into the bundle.
  const courses = (catalogue.data ?? []).flatMap(({ id, productId, title, price, coverAssetId }) =>
    price?.pricePaise
      ? {
          id,
          productId,
          name: title,
          pricePaise: price.pricePaise,
          art: coverAssetId,
          meta: words.course(rupees(price.pricePaise)),
        }
      : [],
  );
  // Bundles are created as digital products too, so without the `!bundle` test they would be
  // offered here as downloads. A free download stays in.
  const downloads = (shop.data?.products ?? [])
    .filter(({ kind, status, bundle }) => kind === 'digital' && status === 'active' && !bundle)
    .map(({ id, name, pricePaise, imageKeys }) => ({
      id,
      productId: id,
      name,
      pricePaise,
      art: imageKeys[0],
      meta: words.download(pricePaise > 0 ? rupees(pricePaise) : market.free),
    }));
  const offers = [...courses, ...downloads];
  const itemOf = (productId: string) => items.find((item) => item.productId === productId);
  // A bundle needs 2 items, so with fewer than 2 different products on offer the footer says that
  // there is too little.
  const offered = new Set([...plans, ...offers].map(({ productId }) => productId));
  // Chosen items that no source offers now, such as a download since taken off sale. They keep a
  // row so that they can be switched off. The list stays empty until all the queries have data, or
  // an item would count as retired merely because its source was still loading.
  const retired = awaited ? [] : items.filter(({ productId }) => !offered.has(productId));

  return (
    <FormCard title={words.contents} footer={!awaited && offered.size < 2 ? words.tooLittle : undefined}>
      {plans.map(({ productId, name }) => {
        // Undefined for a plan that is not chosen; the switch is then off and the choice of length
        // is not drawn.
        const months = itemOf(productId)?.months;
        return (
          <Fragment key={productId}>
            <SwitchRow
              art={<Art seed={productId} />}
              title={name}
              meta={months ? market.months(months) : words.plan}
              on={Boolean(months)}
              onChange={() => onChange(toggled(items, { productId, name, pricePaise: 0, months: 3 }))}
            />
            {months ? (
              <FormRow label={words.planMonths}>
                <Segmented
                  kind="value"
                  label={name}
                  options={MONTHS.map((count) => ({ key: String(count), label: market.months(count) }))}
                  value={String(months)}
                  onChange={(key) => onChange(withMonths(items, productId, Number(key)))}
                />
              </FormRow>
            ) : null}
          </Fragment>
        );
      })}
      {offers.map(({ id, productId, name, pricePaise, art, meta }) => (
        <SwitchRow
          key={id}
          art={<Art assetId={art} seed={id} />}
          title={name}
          meta={meta}
          on={Boolean(itemOf(productId))}
          onChange={() => onChange(toggled(items, { productId, name, pricePaise, months: null }))}
        />
      ))}
      {retired.map((item) => (
        <SwitchRow
          key={item.productId}
          on
          art={<Art seed={item.productId} />}
          title={item.name}
          meta={words.notSoldAlone}
          onChange={() => onChange(toggled(items, item))}
        />
      ))}
      {awaited ? <ListState bare tight query={awaited} /> : null}
    </FormCard>
  );
}
