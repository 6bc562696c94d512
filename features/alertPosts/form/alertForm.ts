import { indiaDate } from '@/contract/agreed/indiaDates';
import type { AlertKind, MarketHorizon, MarketNote, MarketView, NewAlert } from '@/contract/alertPosts';
import type { Group } from '@/contract/group';
import { platformTime } from '@/core/clock/platformTime';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { MARKET_VIEWS } from '@/core/posts/alertRecords';
import { isStopBeyond, isUnreadable, parseLevel } from '@/core/posts/typedLevels';
import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';

import { parsePricePaise } from '../alertFields';

export const HORIZONS: readonly MarketHorizon[] = ['intraday', 'days', 'weeks', 'long'];

/** The words and switches of the form, those of all kinds side by side. */
export const emptyAlert = () => ({
  groupId: '',
  note: '',
  notify: true,
  pin: false,
  role: '',
  company: '',
  location: '',
  experience: '',
  applyUrl: '',
  jobType: '',
  salary: '',
  closes: '',
  noDeadline: false,
  summary: '',
  instrument: '',
  view: 'neutral' as MarketView,
  entry: '',
  target: '',
  stop: '',
  horizon: 'days' as MarketHorizon,
  rationale: '',
  noteCloses: '',
  dataAsOf: indiaDate(platformTime()),
  level: '',
  change: '',
  opensAt: '',
  preOpen: '',
  product: '',
  price: '',
  mrp: '',
  storeUrl: '',
  store: '',
  ends: '',
  coupon: '',
});
export type AlertText = ReturnType<typeof emptyAlert>;

/**
 * Where an alert goes unless another group is picked: to the channel. The call of an analyst is what members pay for, where
 * they do: it goes there, and never to everybody unasked.
 */
export function usualGroup<G extends Pick<Group, 'type'>>(kind: AlertKind, groups: readonly G[]) {
  const paid = groups.filter(({ type }) => type === 'premium');
  if (kind === 'market_note' && paid.length > 0) return paid.length === 1 ? paid[0] : undefined;
  return groups.find(({ type }) => type === 'broadcast') ?? groups[0];
}

/** The names of the fields that hold typed words. */
export type TextName = {
  [Name in keyof AlertText]: string extends AlertText[Name] ? Name : never;
}[keyof AlertText];

/** A draft may be older than the form: each field is taken only if it is what is expected. */
export function withDraft(text: AlertText, payload: Record<string, unknown>): AlertText {
  const choices: Partial<Record<string, readonly unknown[]>> = { view: MARKET_VIEWS, horizon: HORIZONS };
  const kept = Object.entries(text).map(([name, value]) => {
    const saved = payload[name];
    const fits = typeof saved === typeof value && (choices[name]?.includes(saved) ?? true);
    return [name, fits ? saved : value];
  });
  return Object.fromEntries(kept) as AlertText;
}

export const titleOf = (kind: AlertKind, { role, instrument, product }: AlertText) =>
  ({ job_alert: role, market_note: instrument, deal: product })[kind].trim();

export interface AlertChoices {
  kind: AlertKind;
  /** The community's creator is registered as a research analyst. */
  registered: boolean;
  /** The store that the link's page names. */
  storeHint?: string;
  image?: string | null;
}

/** "+0.4", "−0.4 %". */
function parseChange(text: string) {
  const figure = text.replace(/[\s%]/g, '').replace('−', '-');
  const change = Number(figure);
  return figure !== '' && Number.isFinite(change) ? change : undefined;
}

const isTime = (text: string) => /^([01]?\d|2[0-3]):[0-5]\d$/.test(text.trim());

const REQUIRED = {
  job_alert: ['role', 'company', 'location', 'experience'],
  market_note: ['instrument', 'rationale'],
  deal: ['product'],
} as const satisfies Record<AlertKind, readonly TextName[]>;

/** The fields that keep the alert from going out. */
export function wrongFields(text: AlertText, choices: AlertChoices, now = platformTime()): TextName[] {
  const { kind, registered, storeHint } = choices;
  const wrong: TextName[] = REQUIRED[kind].filter((name) => !text[name].trim());
  const mark = (name: TextName, isWrong: boolean) => isWrong && wrong.push(name);
  const isOver = (day: string) => day !== '' && day.slice(0, 10) < indiaDate(now);
  if (kind === 'job_alert') {
    mark('applyUrl', !isWebLink(text.applyUrl));
    mark('closes', !text.noDeadline && isOver(text.closes));
  }
  if (kind === 'market_note') {
    if (registered) {
      for (const name of ['entry', 'target', 'stop'] as const) mark(name, isUnreadable(text[name]));
      mark('stop', isStopBeyond(text));
    }
    const given = [text.level, text.change, text.opensAt, text.preOpen].some((part) => part.trim());
    mark('level', given && (!parseLevel(text.level) || parseChange(text.change) === undefined));
    mark('opensAt', text.opensAt.trim() !== '' && !isTime(text.opensAt));
    mark('noteCloses', isOver(text.noteCloses));
  }
  if (kind === 'deal') {
    mark('price', parsePricePaise(text.price) === undefined);
    mark('storeUrl', !isWebLink(text.storeUrl));
    mark('store', !text.store.trim() && !storeHint);
    const ends = parseLocalDateTime(text.ends);
    mark('ends', text.ends !== '' && !(ends && Date.parse(ends) > now));
  }
  return wrong;
}

const filled = <Name extends string>(name: Name, value: string) =>
  (value.trim() ? { [name]: value.trim() } : {}) as Partial<Record<Name, string>>;

function levelsOf({ entry, target, stop }: AlertText): MarketNote['levels'] {
  const typed = { entry: parseLevel(entry), target: parseLevel(target), stopLoss: parseLevel(stop) };
  return Object.fromEntries(Object.entries(typed).filter(([, value]) => value !== undefined));
}

function snapshotOf({ level, change, opensAt, preOpen }: AlertText): Pick<MarketNote, 'snapshot'> {
  const [known, changePct] = [parseLevel(level), parseChange(change)];
  if (known === undefined || changePct === undefined) return {};
  return { snapshot: { level: known, changePct, opensAt: opensAt.trim(), ...filled('line', preOpen) } };
}

/** What is posted; only for a form in which nothing is wrong. */
export function alertBody(text: AlertText, { kind, registered, storeHint, image }: AlertChoices): NewAlert {
  const day = text.noteCloses.slice(0, 10);
  const usual = {
    kind,
    body: text.note.trim() || null,
    silent: !text.notify,
    pinUntilClose: text.pin,
    scheduledAt: null,
    expiresAt: kind === 'market_note' && day ? new Date(`${day}T23:59:59+05:30`).toISOString() : null,
  };
  if (kind === 'job_alert')
    return {
      ...usual,
      jobAlert: {
        role: text.role.trim(),
        company: text.company.trim(),
        location: text.location.trim(),
        experience: text.experience.trim(),
        deadline: text.noDeadline ? null : text.closes.slice(0, 10) || null,
        applyUrl: normalizeLink(text.applyUrl),
        ...filled('salary', text.salary),
        ...filled('jobType', text.jobType),
        ...filled('summary', text.summary),
      },
    };
  if (kind === 'market_note')
    return {
      ...usual,
      marketNote: {
        instrument: text.instrument.trim(),
        view: registered ? text.view : 'neutral',
        levels: registered ? levelsOf(text) : {},
        educationOnly: !registered,
        dataAsOf: text.dataAsOf.slice(0, 10),
        horizon: text.horizon,
        rationale: text.rationale.trim(),
        ...snapshotOf(text),
      },
    };
  const wasPaise = parsePricePaise(text.mrp);
  return {
    ...usual,
    deal: {
      product: text.product.trim(),
      pricePaise: parsePricePaise(text.price)!,
      ...(wasPaise && { wasPaise }),
      store: text.store.trim() || storeHint || '',
      url: normalizeLink(text.storeUrl),
      endsAt: parseLocalDateTime(text.ends),
      ...filled('coupon', text.coupon),
      ...(image && { image }),
    },
  };
}
