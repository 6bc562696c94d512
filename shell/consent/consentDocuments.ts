import type { LocaleCode } from '@/contract/account';
import type { ConsentDocument, ConsentState } from '@/contract/consent';
import { dateParts, ENGLISH, INDIA } from '@/core/format/dates/dayWords';
import { threeLetterMonths } from '@/core/format/shortDate';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';
import type { Strings } from '@/strings/Strings';

export const CREATOR_AGREEMENT = 'creator_agreement';

const ORDER = [CREATOR_AGREEMENT, 'terms', 'privacy', 'guidelines'];

const marks: Record<string, { icon: KitIconName; tone: TileTone }> = {
  [CREATOR_AGREEMENT]: { icon: 'certificate', tone: 'gold' },
  terms: { icon: 'file', tone: 'blue' },
  privacy: { icon: 'shield', tone: 'teal' },
  guidelines: { icon: 'users', tone: 'violet' },
  refund_policy: { icon: 'receipt', tone: 'orange' },
  shipping_policy: { icon: 'truck', tone: 'blue' },
};

export const markOf = (key: string) => marks[key] ?? marks.terms!;

const placeOf = ({ key }: ConsentDocument) => (ORDER.indexOf(key) + ORDER.length + 1) % (ORDER.length + 1);

/** What this person has still to accept, the weightiest first. Only creators sign the creator agreement. */
export const dueDocuments = ({ due }: Pick<ConsentState, 'due'>, isCreator: boolean) =>
  due.filter(({ key }) => isCreator || key !== CREATOR_AGREEMENT).toSorted((a, b) => placeOf(a) - placeOf(b));

/** "note": a word over the app is enough. "page": the person answers first, or puts it off while that is allowed. */
export type ConsentAsk = { kind: 'note' } | { kind: 'page'; deadline: string | null; canWait: boolean };

export function consentAsk(
  state: ConsentState,
  documents: ConsentDocument[],
  now: number,
): ConsentAsk | null {
  if (!documents.length) return null;
  const { accepted, requiredFrom } = state;
  const canWait = requiredFrom === null || Date.parse(requiredFrom) > now;
  const isWeighty = accepted.length === 0 || documents[0]!.key === CREATOR_AGREEMENT;
  if (canWait && !isWeighty) return { kind: 'note' };
  return { kind: 'page', deadline: canWait ? requiredFrom : null, canWait };
}

export const titleOf = ({ title, titleHi }: ConsentDocument, locale: LocaleCode) =>
  (locale === 'hi' && titleHi) || title;

/** The legal pages speak both languages. */
export const legalUrl = (url: string, locale: LocaleCode) =>
  locale === 'hi' ? `${url}${url.includes('?') ? '&' : '?'}lang=hi` : url;

/** Dates of legal texts are written in English everywhere, by the day in India. */
export const legalDate = (time: string, year?: 'numeric') =>
  threeLetterMonths(dateParts(time, { day: 'numeric', month: 'short', year }, { ...ENGLISH, ...INDIA }));

export function metaOf(
  { key, effectiveAt }: ConsentDocument,
  isFirst: boolean,
  edge: Strings['shell']['edge'],
) {
  if (!isFirst) return edge.fromDate(legalDate(effectiveAt, 'numeric'));
  if (key === 'privacy') return edge.privacyMeta;
  return key === 'guidelines' ? edge.guidelinesMeta : edge.updatedOn(legalDate(effectiveAt));
}
