/*
 * Saves the whole list of a physical product's variants in one go. What was sent is first merged
 * with what is stored, then checked against the product's options, and only then turned into
 * records. Nothing stored changes until every check has passed. Records that stay are updated in
 * place, because held stock and waiting lists hang on the objects themselves.
 */
import type { ManagedProduct, ProductOption, ProductVariant } from '@/contract/market';
import type { VariantWrite } from '@/contract/productWrites';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { overOthers } from '../frame/overOthers';
import { refuse } from '../frame/Refusal';
import { mustNotBeTooDear } from '../money/checkPrice';
import { mayManage } from '../world/access';
import { isCount, isDay, listOf, orNone, record, text } from '../frame/checks';
import { mustMaySell } from './productWrites';
import { productBy } from './shop';
import { heldIn, stillLeft } from './stock';
import { sellerView } from './storedProducts';

const areVariants = listOf(
  record({
    sku: text(60),
    options: record({}),
    pricePaise: orNone(isCount),
    stock: isCount,
    stockSeen: orNone(isCount),
    imageKey: orNone(text(200)),
    restockOn: orNone(isDay),
  }),
  200,
);

/**
 * Gives a stored variant the shape of a sent one, so the two can be merged. A price that merely
 * follows the product's becomes null, or it would come back as the variant's own.
 */
const asSent = (variant: ProductVariant): VariantWrite => ({
  id: variant.id,
  sku: variant.sku ?? '',
  options: variant.options,
  pricePaise: variant.ownPrice ? variant.pricePaise : null,
  stock: variant.stock,
  stockSeen: variant.stock,
  imageKey: variant.imageKey ?? undefined,
  restockOn: variant.restockOn,
});

/** What a seller sends, on what colleagues have saved meanwhile. Pieces are counted apart. */
function withOthers(
  { variants: now, options }: ManagedProduct,
  sent: VariantWrite[],
  seen: VariantWrite[] | undefined,
) {
  const known = {
    idOf: ({ id }: VariantWrite) => id,
    nameOf: (each: VariantWrite) => valuesOf(each, options).join('\n'),
  };
  return overOthers(now.map(asSent), { sent, seen }, known).map((each) => {
    // Counts skip the merge: the sent pair of typed and seen goes on to `stillLeft`. A variant
    // that wasn't sent keeps its stored count as both.
    const { stock, stockSeen } = sent.find(({ id }) => id && id === each.id) ?? each;
    return { ...each, stock, stockSeen };
  });
}

const valuesOf = (variant: VariantWrite, options: ProductOption[]) =>
  options.map(({ name }) => variant.options[name] ?? '');

/**
 * Each value must be one the option offers, and no combination or id may occur twice: two variants
 * of size S give a set of 1 for a list of 2. Without options every combination is empty, so one
 * variant at most fits.
 */
function fit(variants: VariantWrite[], options: ProductOption[]) {
  const ids = variants.flatMap(({ id }) => id ?? []);
  return (
    variants.every((each) =>
      options.every(({ name, values }) => values.includes(each.options[name] ?? '')),
    ) &&
    new Set(variants.map((each) => valuesOf(each, options).join('\n'))).size === variants.length &&
    new Set(ids).size === ids.length
  );
}

on(
  'PUT /v1/communities/{communityId}/market/manage/products/{productId}/variants',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'products.manage');
    const product = productBy(community, path.productId);
    // The shape is checked before the merge, which reads the fields of each entry.
    const isList = product.kind === 'physical' && areVariants(body?.variants);
    const merged = isList ? withOthers(product, body.variants, body.variantsSeen) : [];
    if (!isList || !fit(merged, product.options))
      refuse(422, 'market.variants_invalid', 'These variants do not fit the options');

    mustNotBeTooDear(merged.map(({ pricePaise }) => pricePaise));
    // Looks in the old list, so it must be used up before `product.variants` is replaced. An id
    // that isn't found there gets a new one below.
    const keptAs = (id?: string) => product.variants.find((variant) => variant.id === id);
    const heldOn = heldIn(world);
    const heldAs = (kept?: ProductVariant) => (kept ? heldOn(kept) : 0);
    const variants = merged.map((sent): ProductVariant => ({
      id: keptAs(sent.id)?.id ?? nextId(),
      label: valuesOf(sent, product.options).join(' · '),
      options: sent.options,
      pricePaise: sent.pricePaise ?? product.pricePaise,
      ownPrice: typeof sent.pricePaise === 'number',
      mrpPaise: product.mrpPaise,
      stock: stillLeft(sent, keptAs(sent.id), heldAs(keptAs(sent.id))),
      low: false,
      restockOn: sent.restockOn ?? null,
      alertOn: false,
      sku: sent.sku || null,
      imageKey: sent.imageKey ?? null,
    }));
    // Checked on a copy, so a refusal leaves the stored product as it was.
    mustMaySell(world, community, { ...product, variants });
    // The same record stays: those who wait for it are kept with it.
    product.variants = variants.map((variant) => Object.assign(keptAs(variant.id) ?? {}, variant));
    // From now on stock is counted on the variants, so the product's own count and day are
    // cleared.
    if (variants.length > 0) Object.assign(product, { stock: null, stockStart: null, restockOn: null });
    return sellerView(product, heldOn);
  },
);
