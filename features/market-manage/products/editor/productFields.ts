/*
 * Translates between a stored product and the form. `fieldsOf` turns it into texts and switches,
 * `saveBodyOf` turns those into a request body, and `problemsOf` names the fields that stop a
 * save. Amounts are text in the form and paise in the product. `saveBodyOf` refuses nothing, and a
 * fee it cannot read becomes 0, so problems have to be looked for first.
 */
import type { FoodLabel, ManagedProduct, MarketKind } from '@/contract/market';
import type { NewProduct } from '@/contract/productWrites';
import { fromPaise, toPaise } from '@/core/format/money';

import { dayOrNull, isUnreadable, wholeOrNull } from '../typedValues';
import { dispatchText, parseDispatch } from './dispatchDays';

export type ProductStatus = ManagedProduct['status'];
export type Prices = Pick<ManagedProduct, 'pricePaise' | 'mrpPaise'>;

/** A draft at nothing may have its price on another phone: it is asked for again. */
export const mayWaitForPrice = ({ priceWaits, pricePaise, status }: ManagedProduct) =>
  priceWaits || (status === 'draft' && pricePaise === 0);

/** The form as it opens. `held`: the prices that waited on this phone. */
export function fieldsOf(product: ManagedProduct | null, held?: Prices | null) {
  const { shipping, giftWrap, facts, foodLabel, pack } = product ?? {};
  // Held prices replace both amounts together, so a held null `mrpPaise` also wins over the
  // product's.
  const prices = held ?? product;
  const kind: MarketKind = product?.kind ?? 'physical';
  const veg: FoodLabel['veg'] = foodLabel?.veg;
  // Without a held price, one that may wait opens empty, not as 0, so it has to be typed again.
  // Fees of 0 open empty as well, while a stock of 0 stays "0" because `??` passes over null and
  // undefined alone.
  return {
    kind,
    name: product?.name ?? '',
    description: product?.description ?? '',
    details: product?.details ?? '',
    price: !held && product && mayWaitForPrice(product) ? '' : fromPaise(prices?.pricePaise),
    mrp: fromPaise(prices?.mrpPaise),
    visibility: product?.visibility ?? 'everyone',
    category: product?.category ?? '',
    fee: fromPaise(shipping?.feePaise || null),
    freeAbove: fromPaise(shipping?.freeAbovePaise),
    dispatch: dispatchText(shipping?.dispatchDays),
    stock: String(product?.stock ?? ''),
    restockOn: product?.restockOn ?? '',
    wrapOn: Boolean(giftWrap),
    wrapLabel: giftWrap?.label ?? '',
    wrapFee: fromPaise(giftWrap?.feePaise || null),
    sizeRange: facts?.sizeRange ?? '',
    material: facts?.material ?? '',
    care: facts?.care ?? '',
    format: facts?.format ?? '',
    kindWord: facts?.kindWord ?? '',
    usage: facts?.usage ?? '',
    linkedCourseId: product?.linkedCourseId ?? null,
    packOn: Boolean(pack),
    tools: pack?.tools.join(', ') ?? '',
    testedOn: pack?.testedOn ?? '',
    sample: pack?.sample ?? '',
    foodOn: Boolean(foodLabel),
    veg,
    netQuantity: foodLabel?.netQuantity ?? '',
    ingredients: foodLabel?.ingredients ?? '',
    allergens: foodLabel?.allergens ?? '',
    bestBefore: foodLabel?.bestBefore ?? '',
    fssaiNumber: foodLabel?.fssaiNumber || null,
  };
}

/**
 * Derived from `fieldsOf`, so a field added there is known at once to the rows and to `Problems`.
 */
export type ProductFields = ReturnType<typeof fieldsOf>;

/** What takes minutes to write. */
export const textsOf = ({ name, description, details }: ProductFields) => ({ name, description, details });

/** With what is uploaded beside the fields. */
export type FilledProduct = ProductFields & { imageKeys: string[]; fileAssetId?: string };

/**
 * Blank text counts as nothing.
 */
const orNull = (text: string) => text.trim() || null;

const foodLabelOf = (form: ProductFields): FoodLabel => ({
  fssaiNumber: form.fssaiNumber?.trim() ?? '',
  netQuantity: form.netQuantity.trim(),
  ingredients: form.ingredients.trim(),
  allergens: form.allergens.trim(),
  bestBefore: form.bestBefore.trim(),
  ...(form.veg && { veg: form.veg }),
});

/**
 * Blank parts fall out: "pen, , ink" gives pen and ink.
 */
const packOf = (form: ProductFields) => ({
  tools: form.tools.split(',').flatMap((tool) => orNull(tool) ?? []),
  testedOn: dayOrNull(form.testedOn),
  sample: orNull(form.sample),
});

/**
 * A wrap without a label is sent as none. `restockOn` is left out for a new product, where the
 * comparison is with undefined, and for one with variants. `linkedCourseId` goes along if either
 * side has one, so that taking the link off sends null.
 */
const parcelOf = (form: ProductFields, product: ManagedProduct | null) => ({
  shipping: {
    feePaise: toPaise(form.fee) ?? 0,
    freeAbovePaise: toPaise(form.freeAbove),
    dispatchDays: parseDispatch(form.dispatch) ?? null,
  },
  stock: wholeOrNull(form.stock),
  giftWrap:
    form.wrapOn && form.wrapLabel.trim()
      ? { label: form.wrapLabel.trim(), feePaise: toPaise(form.wrapFee) ?? 0 }
      : null,
  ...(product?.variants.length === 0 && { restockOn: dayOrNull(form.restockOn) }),
  ...((form.linkedCourseId || product?.linkedCourseId) && { linkedCourseId: form.linkedCourseId }),
});

/**
 * `product` is what the platform has: it tells which switched-off parts need an explicit null and
 * which can simply be left out. An empty price is sent as 0 with `priceWaits` true, which keeps it
 * apart from a typed 0.
 */
export function saveBodyOf(
  form: FilledProduct,
  product: ManagedProduct | null,
  status: ProductStatus,
): Omit<NewProduct, 'kind'> & Prices {
  // The kind of the form decides, so fields typed before a switch of kind are dropped here.
  const physical = form.kind === 'physical';
  return {
    name: form.name.trim(),
    description: form.description.trim(),
    details: orNull(form.details),
    pricePaise: toPaise(form.price) ?? 0,
    mrpPaise: toPaise(form.mrp),
    priceWaits: toPaise(form.price) === null,
    imageKeys: form.imageKeys,
    visibility: form.visibility,
    category: orNull(form.category),
    ...(physical ? parcelOf(form, product) : { shipping: null, stock: null }),
    ...(!physical && form.fileAssetId && { fileAssetId: form.fileAssetId }),
    facts: {
      sizeRange: orNull(form.sizeRange),
      material: orNull(form.material),
      care: orNull(form.care),
      format: orNull(form.format),
      kindWord: orNull(form.kindWord),
      usage: orNull(form.usage),
    },
    // Switched off, they are taken off the product.
    ...(form.packOn && !physical ? { pack: packOf(form) } : product?.pack && { pack: null }),
    ...(form.foodOn && physical
      ? { foodLabel: foodLabelOf(form) }
      : product?.foodLabel && { foodLabel: null }),
    status,
  };
}

export type Problem = 'name' | 'price' | 'amount' | 'mrp' | 'dispatch';
export type Problems = Partial<Record<keyof ProductFields, Problem>>;

/** What stops a save, by field. */
export function problemsOf(form: ProductFields, status: ProductStatus): Problems {
  const physical = form.kind === 'physical';
  const problems: Problems = {};
  if (!form.name.trim()) problems.name = 'name';
  // A draft may lack a price. "0" is text and passes, so giving something away has to be typed.
  if (status === 'active' && !form.price.trim()) problems.price = 'price';
  // A missing `mrp` counts as infinite and a missing price as 0, so neither raises this. 300
  // against 349 does; equal amounts pass.
  if ((toPaise(form.mrp) ?? Infinity) < (toPaise(form.price) ?? 0)) problems.mrp = 'mrp';
  // Fields that the form does not show must not block a save: a digital product ignores a bad fee,
  // and a wrap fee counts while the wrap is on.
  const counts = {
    price: true,
    mrp: true,
    fee: physical,
    freeAbove: physical,
    wrapFee: physical && form.wrapOn,
  };
  for (const field of ['price', 'mrp', 'fee', 'freeAbove', 'wrapFee'] as const)
    if (counts[field] && isUnreadable(form[field])) problems[field] = 'amount';
  // Undefined alone is a problem; null means the row was left empty, which is allowed.
  if (physical && parseDispatch(form.dispatch) === undefined) problems.dispatch = 'dispatch';
  return problems;
}
