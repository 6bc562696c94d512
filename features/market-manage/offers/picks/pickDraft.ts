/*
 * Turns a pick into the text that a form can hold, and that text back into the body of a save.
 * draftFrom and emptyDraft start a draft, fillFromPreview adds to it, draftProblem judges it and
 * draftBody converts it. draftBody does not check anything, so draftProblem has to return null
 * first.
 */
import type { AffiliatePick, PickBody, PickPreview } from '@/contract/picks';
import { fromPaise, toPaise } from '@/core/format/money';
import { dateToField, fieldToDate } from '@/kit/dates/fieldDate';
import { isWebLink, linkToSave } from '@/kit/richText/webLinks';

/**
 * Amounts and dates stay as typed text, so a half-written number survives a render. An empty
 * string means no value.
 */
export interface PickDraft {
  url: string;
  title: string;
  merchant: string;
  price: string;
  mrp: string;
  collection: string;
  groupId: string | null;
  deal: boolean;
  dealEnds: string;
  /** In percent. */
  commission: string;
  productId: string | null;
  /** A stored picture, or a web address. */
  image: string;
}

export const emptyDraft = (): PickDraft => ({
  url: '',
  title: '',
  merchant: '',
  price: '',
  mrp: '',
  collection: '',
  groupId: null,
  deal: false,
  dealEnds: '',
  commission: '4',
  productId: null,
  image: '',
});

/**
 * Basis points become percent: 450 is shown as 4.5, and draftBody turns that back into 450.
 */
export const draftFrom = (pick: AffiliatePick): PickDraft => ({
  url: pick.url,
  title: pick.title,
  merchant: pick.merchant,
  price: fromPaise(pick.pricePaise),
  mrp: fromPaise(pick.mrpPaise),
  collection: pick.collection ?? '',
  groupId: pick.groupId,
  deal: pick.kind === 'deal',
  dealEnds: pick.dealEndsAt ? dateToField(new Date(pick.dealEndsAt), 'datetime') : '',
  commission: String(pick.commissionBps / 100),
  productId: pick.productId,
  image: pick.imageKey ?? '',
});

const STORES = ['Amazon', 'Flipkart', 'Myntra'];

export const guessMerchant = (url: string) =>
  STORES.find((store) => url.toLowerCase().includes(`${store.toLowerCase()}.`)) ?? '';

const merchantOf = ({ merchant, url }: PickDraft) => merchant.trim() || guessMerchant(url);
/**
 * An empty price is allowed, since a pick may have none.
 */
const isPrice = (text: string) => !text.trim() || toPaise(text) !== null;

/** The first thing that stops a save. A number that cannot be read would be saved as none. */
export function draftProblem(draft: PickDraft) {
  // An empty text becomes 0 and passes. Letters become NaN, which fails both comparisons below and
  // is reported as a commission problem.
  const commission = Number(draft.commission);
  if (!isWebLink(draft.url)) return 'link';
  if (!draft.title.trim()) return 'title';
  if (!merchantOf(draft)) return 'merchant';
  if (!isPrice(draft.price) || !isPrice(draft.mrp)) return 'price';
  return commission >= 0 && commission <= 100 ? null : 'commission';
}

/**
 * A blank collection takes the default one. An end date left in the draft is sent only while the
 * deal switch is on.
 */
export const draftBody = (draft: PickDraft, defaultCollection: string | null = null): PickBody => ({
  kind: draft.deal ? 'deal' : 'pick',
  title: draft.title.trim(),
  url: linkToSave(draft.url) ?? draft.url.trim(),
  merchant: merchantOf(draft),
  collection: draft.collection.trim() || defaultCollection,
  groupId: draft.groupId,
  productId: draft.productId,
  pricePaise: toPaise(draft.price),
  mrpPaise: toPaise(draft.mrp),
  dealEndsAt: (draft.deal && fieldToDate(draft.dealEnds, 'datetime')?.toISOString()) || null,
  commissionBps: Math.round((Number(draft.commission) || 0) * 100),
  imageKey: draft.image || null,
});

/** Only what is still empty is filled. */
export function fillFromPreview(draft: PickDraft, preview: PickPreview): Partial<PickDraft> {
  // A price of 0 counts as not found, so it never fills the field.
  const found = [
    ['title', preview.title],
    ['merchant', preview.merchant],
    ['price', fromPaise(preview.pricePaise || null)],
    ['mrp', fromPaise(preview.mrpPaise || null)],
    ['image', preview.imageUrl],
  ] as const;
  return Object.fromEntries(found.filter(([field, text]) => text && !draft[field].trim()));
}
