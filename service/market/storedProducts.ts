import { indiaDate } from '@/contract/agreed/indiaDates';
import type { BundleItem, ManagedProduct, MarketProduct, ProductVariant } from '@/contract/market';
import type { AnswerOf } from '../frame/AnswerOf';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { hasBought } from '../money/bought';
import type { StoredItem } from '../money/StoredOrder';
import { paper } from '../world/demoFiles';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoProductId, type ToldProduct, demoProductList } from './demoProductList';

const NO_FACTS = { sizeRange: null, material: null, care: null, format: null, kindWord: null, usage: null };

export const blankProduct = (id: string, kind: ManagedProduct['kind']): ManagedProduct => ({
  id,
  kind,
  name: '',
  description: '',
  details: null,
  pricePaise: 0,
  mrpPaise: null,
  imageKeys: [],
  category: null,
  stock: null,
  stockStart: null,
  lowStock: false,
  restockOn: null,
  alertOn: false,
  shipping: null,
  giftWrap: null,
  file: null,
  facts: NO_FACTS,
  options: [],
  variants: [],
  owned: false,
  visibility: 'everyone',
  status: 'draft',
  fileAssetId: null,
  lowStockAt: 3,
  hideSoldOut: false,
  linkedCourseId: null,
});

function demoProduct(handle: string, told: ToldProduct): ManagedProduct {
  const { key, price, was, pictures = [], facts, pdf, sizes = [], ...own } = told;
  const id = demoProductId(handle, key);
  const prices = { pricePaise: price * 100, mrpPaise: was ? was * 100 : null };
  return {
    ...blankProduct(id, pdf ? 'digital' : 'physical'),
    ...prices,
    imageKeys: pictures.flatMap((name) => pictureKey(name) ?? []),
    file: pdf ? { name: pdf[0], mimeType: 'application/pdf', sizeBytes: pdf[1] * 1024 } : null,
    facts: { ...NO_FACTS, ...facts },
    options: sizes.length > 0 ? [{ name: 'Size', values: sizes.map(([size]) => size) }] : [],
    variants: sizes.map(([size, stock, restockOn = null]) => ({
      id: demoId(`variant ${handle} ${key} ${size}`),
      label: size,
      options: { Size: size },
      ...prices,
      stock,
      low: false,
      restockOn,
      alertOn: false,
    })),
    status: 'active',
    fileAssetId: pdf ? paper(pdf[0]).assetId : null,
    ...own,
  };
}

/** The one source of a community's products, with drafts and retired ones. Answer them through the two views. */
export const productsOf = keptFor(({ handle }: StoredCommunity) =>
  structuredClone(demoProductList[handle]?.() ?? []).map((told) => demoProduct(handle, told)),
);

/** The physical things in a bundle. */
export const parcelsIn = (community: StoredCommunity, { bundle }: ManagedProduct) =>
  productsOf(community).filter(
    ({ id, kind }) => kind === 'physical' && bundle?.items.some(({ productId }) => productId === id),
  );

/** A bundle is there for as long as all that is in it. */
function stockOf(community: StoredCommunity, product: ManagedProduct) {
  const counted = [product, ...parcelsIn(community, product)].flatMap(({ stock }) => stock ?? []);
  return counted.length > 0 ? Math.max(0, Math.min(...counted)) : null;
}

/** Areas that sell something to be used once say here when its buyer has used it up, and may buy it again. */
export const usedUpWith: ((community: StoredCommunity, productId: string, personId: string) => boolean)[] =
  [];

/** What is not posted is sold once, until it is used up. What has left the shop can't be bought again: it stays theirs. */
export const isOwned = (community: StoredCommunity, { id, kind, status }: ManagedProduct, personId: string) =>
  kind === 'digital' &&
  hasBought(community, id, personId) &&
  (status === 'archived' || !usedUpWith.some((isUsedUp) => isUsedUp(community, id, personId)));

/** What was in a bundle when it was paid; older orders go by what is in it now. */
export const bundledIn = (community: StoredCommunity, { productId, bundled }: StoredItem): BundleItem[] =>
  bundled ?? productsOf(community).find(({ id }) => id === productId)?.bundle?.items ?? [];

/** The people who asked to be told when this product or variant is back. */
export const waitingFor = keptFor((_shelf: ManagedProduct | ProductVariant) => new Set<string>());

export const isSoldOut = ({ stock, variants }: MarketProduct) =>
  variants.length > 0 ? variants.every((variant) => variant.stock <= 0) : stock !== null && stock <= 0;

export const SOLD_OUT = { en: 'Sold out', hi: 'बिक गया' };

/** Nobody can order it: a bundle is sold out with any part of it. */
export const isGone = (community: StoredCommunity, product: ManagedProduct) =>
  isSoldOut({ ...product, stock: stockOf(community, product) });

/** `heldOn` tells what unpaid orders hold of a stored record: it is not sold yet. */
export function sellerView(
  product: ManagedProduct,
  heldOn: (shelf: ManagedProduct | ProductVariant) => number = () => 0,
): ManagedProduct {
  const isLow = (stock: number | null) => stock !== null && stock <= (product.lowStockAt ?? 0);
  const variants = product.variants.map((variant) => {
    const stock = Math.max(0, variant.stock + heldOn(variant));
    const allHeld = stock > 0 && variant.stock <= 0;
    return { ...variant, stock, low: isLow(stock), waiting: waitingFor(variant).size, allHeld };
  });
  const stock = product.stock === null ? null : Math.max(0, product.stock + heldOn(product));
  const view = { ...product, stock, variants };
  return {
    ...view,
    lowStock: isLow(stock) || variants.some(({ low }) => low),
    allHeld: isSoldOut(product) && !isSoldOut(view),
  };
}

/** A product that is all sold out keeps its variants: without any it would seem to be in stock. */
function withoutHidden(product: ManagedProduct): ManagedProduct {
  if (!product.hideSoldOut || isSoldOut(product)) return product;
  const variants = product.variants.filter(({ stock }) => stock > 0);
  const options = product.options.map(({ name, values }) => ({
    name,
    values: values.filter((value) => variants.some((variant) => variant.options[name] === value)),
  }));
  return { ...product, options, variants };
}

/** A day that has passed says nothing any more. Its seller keeps it, to set another. */
const stillToCome = (restockOn: string | null) => (restockOn && restockOn >= indiaDate() ? restockOn : null);

export function productView(
  community: StoredCommunity,
  product: ManagedProduct,
  readerId: string,
): AnswerOf<ManagedProduct, MarketProduct> {
  const {
    status: _status,
    fileAssetId: _fileAssetId,
    lowStockAt: _lowStockAt,
    hideSoldOut: _hideSoldOut,
    linkedCourseId: _linkedCourseId,
    allHeld: _held,
    priceWaits: _priceWaits,
    sold30d: _sold,
    createdAt: _created,
    platformUnlisted: _unlisted,
    ...shown
  } = sellerView(withoutHidden(product));
  return {
    ...shown,
    stock: stockOf(community, product),
    restockOn: stillToCome(shown.restockOn),
    alertOn: waitingFor(product).has(readerId),
    variants: shown.variants.map(({ sku: _sku, waiting: _waiting, allHeld: _allHeld, ...variant }) => ({
      ...variant,
      restockOn: stillToCome(variant.restockOn),
      alertOn: product.variants.some((kept) => kept.id === variant.id && waitingFor(kept).has(readerId)),
    })),
    owned: isOwned(community, product, readerId),
  };
}
