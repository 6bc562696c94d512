import { addDays, daysBetween } from '@/contract/agreed/indiaDates';
import type { WorkDeliveryKind, WorkSettings, WorkStyle } from '@/contract/work';
import type { NewWorkQuote, WorkRequest } from '@/contract/workRequests';
import { fromPaise, typedPaise } from '@/core/format/money';
import type { Strings } from '@/strings/stringsFor';

import { istDay } from '../workDays';
import { halfDeposit } from '../workMoney';

const LEAST_PAISE = 100;

/** For how many days a price can stand. */
export const OPEN_DAYS = [3, 7, 14, 30];
const USUAL_DAYS = 7;

export interface QuoteText {
  price: string;
  first: 'half' | 'all' | 'other';
  /** With "other". */
  deposit: string;
  /** Empty until it is set, as `revisions` is null: then what is usual counts. */
  deliverBy: string;
  revisions: number | null;
  expiresInDays: number;
  delivery: WorkDeliveryKind;
  includes: string;
  note: string;
}

/** A new version begins with what the last one said. How work of no style gets there is for the first one to say. */
export function quoteTextOf(
  { quote, style, delivery }: WorkRequest,
  usual: WorkDeliveryKind = delivery,
): QuoteText {
  const rest = quote && { includes: quote.includes ?? '', revisions: quote.revisions };
  const isHalf = !quote || quote.depositPaise === halfDeposit(quote.pricePaise);
  return {
    price: fromPaise(quote?.pricePaise),
    first: isHalf ? 'half' : quote.depositPaise ? 'other' : 'all',
    deposit: fromPaise(quote?.depositPaise),
    deliverBy: quote && quote.deliverBy >= istDay() ? quote.deliverBy : '',
    revisions: null,
    // One that stood through a pause of its community got more days.
    expiresInDays: OPEN_DAYS.findLast((open) => open <= (quote?.expiresInDays ?? USUAL_DAYS)) ?? USUAL_DAYS,
    delivery: quote || style || delivery === 'parcel' ? delivery : usual,
    includes: '',
    note: '',
    ...rest,
  };
}

/** 0 when all is paid at once. */
export function depositOf({ first, deposit }: QuoteText, pricePaise: number) {
  if (first === 'all') return 0;
  return first === 'half' ? halfDeposit(pricePaise) : (typedPaise(deposit) ?? 0);
}

export function quoteProblem(
  text: QuoteText,
  words: Pick<Strings['work']['handOver'], 'noPrice' | 'noDeposit' | 'noDay'>,
) {
  const price = typedPaise(text.price) ?? 0;
  if (price < LEAST_PAISE) return words.noPrice;
  const deposit = depositOf(text, price);
  if (text.first === 'other' && (deposit < LEAST_PAISE || deposit > price)) return words.noDeposit;
  return text.deliverBy >= istDay() ? null : words.noDay;
}

/** Brand deals are paid and delivered by rules of their own. */
export const takesTerms = ({ type }: Pick<WorkRequest, 'type'>) => type === 'custom';

/** The free changes of work from a style, or else of all work. */
export const usualChanges = (
  style: Pick<WorkStyle, 'revisions'> | undefined,
  settings: Pick<WorkSettings, 'revisionsIncluded'> | undefined,
) => style?.revisions ?? settings?.revisionsIncluded ?? 2;

/** The most that a parcel takes. */
const POST_DAYS = 7;

/** A parcel that is ready on the day itself comes too late; what is needed soon still leaves half of the time to make it. */
const beforePost = (day: string) =>
  addDays(day, -Math.min(POST_DAYS, Math.floor(daysBetween(istDay(), day) / 2)));

/** The day for which it is needed, but none before work of this style can be ready. A cake is brought fresh on its day. */
export function usualDay(
  { neededBy }: Pick<WorkRequest, 'neededBy'>,
  style: Pick<WorkStyle, 'readyDays'> | undefined,
  delivery: WorkDeliveryKind,
  niche: string | null = null,
) {
  const day = neededBy && neededBy >= istDay() ? neededBy : null;
  const needed = day && delivery === 'parcel' && niche !== 'cooking' ? beforePost(day) : day;
  const ready = istDay(style?.readyDays ?? (needed ? 0 : 7));
  return needed && needed > ready ? needed : ready;
}

export function quoteBody(
  text: QuoteText & { revisions: number },
  r: Pick<WorkRequest, 'type' | 'delivery'>,
): NewWorkQuote {
  const pricePaise = typedPaise(text.price) ?? 0;
  const depositPaise = depositOf(text, pricePaise);
  const includes = text.includes.trim();
  const note = text.note.trim();
  return {
    pricePaise,
    revisions: text.revisions,
    deliverBy: text.deliverBy,
    expiresInDays: text.expiresInDays,
    ...(takesTerms(r) && depositPaise > 0 && { depositPaise }),
    ...(takesTerms(r) && text.delivery !== r.delivery && { delivery: text.delivery }),
    ...(includes && { includes }),
    ...(note && { note }),
  };
}
