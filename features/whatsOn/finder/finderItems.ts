/*
 * Turns the answers of the reads into the flat, ordered entries that the finder's list draws.
 * finderItems picks one of four outcomes: loading, empty, search results or sections by day, the
 * last built from the overview if there is one and otherwise from the feed. The push functions all
 * append to the same array, so the order of their calls is the order on the screen. They keep
 * nothing between calls, and equal state gives equal entries.
 */
import type {
  DayGroupKey,
  DayJump,
  WhatsOnCard,
  WhatsOnFeedPage,
  WhatsOnFilters,
  WhatsOnType,
} from '@/contract/whatsOn';
import { DAY_JUMPS, type WhatsOnOverview } from '@/core/queries/whatsOnFeed';

import { type FoldedCard, foldTalk } from '../words/foldTalk';
import { isRichType } from '../words/rowLines';
import { groupLabel } from '../words/whenWords';
import type { Words } from '../words/Words';

/**
 * Each variant is a partial set of filters, which is why the finder can pass its change function
 * directly as onSee.
 */
export type SeeAll = { when: DayJump } | { type: 'talk' };

/**
 * The id is the row's key in the list and must be unique within it; k tells the list which kind of
 * row it is.
 */
export type FinderItem = { id: string } & (
  | { k: 'lead' | 'chips' | 'loading' | 'moreTalk' | 'more' | 'empty' }
  | { k: 'head'; group: DayGroupKey; label: string | null; total?: number; purpose?: string; see?: SeeAll }
  | { k: 'rows'; cards: FoldedCard[]; group: DayGroupKey; first: boolean; last: boolean }
  | { k: 'cards'; cards: FoldedCard[] }
  | { k: 'communities'; feed: WhatsOnFeedPage }
);

export interface FinderState {
  words: Words;
  filters: WhatsOnFilters;
  isSearching: boolean;
  feed: WhatsOnFeedPage | null;
  /** Left out where the overview is not in use, null while it is read. */
  overview?: WhatsOnOverview | null;
  /** Left out where talks have no section of their own. */
  talk?: WhatsOnFeedPage | null;
  topic: string | null;
  columns: number;
  talkAllotment: number;
}

/**
 * The order of the sections on the screen.
 */
const DAY_GROUPS: readonly DayGroupKey[] = ['live', ...DAY_JUMPS, 'anytime'];
const PER_DAY = 5;
const TALK_PREVIEW = 3;
const ROWS_PER_CHUNK = 8;
/**
 * Types that shrink to compact rows only in a single column.
 */
const NARROW_ROWS = new Set<WhatsOnType>(['talk', 'deals', 'jobs']);

/** Adds cards in their order, as runs of compact rows and runs of full cards. */
export function pushRuns(
  list: FinderItem[],
  prefix: string,
  cards: FoldedCard[],
  columns: number,
  group: DayGroupKey,
) {
  // Rich types other than talk are rows at every width. Talks, deals and jobs that aren't rich
  // become rows in one column only, and a locked one stays a full card even there. A talk is
  // judged by the second test alone.
  const isRow = (card: WhatsOnCard) =>
    (isRichType(card) && card.type !== 'talk') ||
    (columns === 1 && !card.locked && NARROW_ROWS.has(card.type));
  const runs: { asRows: boolean; run: FoldedCard[] }[] = [];
  // Neighbours of the same form join a run, so the order of the cards is never changed to get
  // longer runs. On the first card current is undefined, which equals neither true nor false, and
  // a run is started.
  for (const card of cards) {
    const current = runs.at(-1);
    if (current?.asRows === isRow(card)) current.run.push(card);
    else runs.push({ asRows: isRow(card), run: [card] });
  }
  for (const { asRows, run } of runs) {
    const size = asRows ? ROWS_PER_CHUNK : columns;
    // With 11 rows the steps are at 0 and 8: the first chunk is first but not last, and the second
    // is last because 8 + 8 reaches 11. Three cards in two columns give entries of two and one.
    for (let at = 0; at < run.length; at += size) {
      const chunk = run.slice(at, at + size);
      const place = { group, first: at === 0, last: at + size >= run.length };
      list.push(
        asRows
          ? { k: 'rows', id: `${prefix}-r-${chunk[0]?.key}`, cards: chunk, ...place }
          : { k: 'cards', id: `${prefix}-c${list.length}`, cards: chunk },
      );
    }
  }
}

const foldedItems = (page: WhatsOnFeedPage | null | undefined) =>
  foldTalk(page?.groups ?? []).flatMap(({ items }) => items);

function pushTalk(
  list: FinderItem[],
  talk: WhatsOnFeedPage | null | undefined,
  { words, columns }: FinderState,
) {
  // A talk page that is missing, still being read or empty adds no section at all. The ids below
  // are fixed, so this may run only once per list.
  const items = foldedItems(talk);
  if (!items.length) return;
  // A cursor counts as well, since more talks can follow even when the first page holds three or
  // fewer.
  const see = items.length > TALK_PREVIEW || talk?.nextCursor ? ({ type: 'talk' } as const) : undefined;
  list.push({
    k: 'head',
    id: 'h-talk',
    group: 'anytime',
    label: words.tiles.talk,
    purpose: words.tilePurpose.talk,
    see,
  });
  pushRuns(list, 'c-talk', items.slice(0, TALK_PREVIEW), columns, 'anytime');
}

/** Times are compared as texts; "~" sorts behind all of them. */
const timeOf = ({ startsAt, closesAt }: WhatsOnCard) => startsAt ?? closesAt ?? '~';
/**
 * Gives -1, 0 or 1. Cards with equal times keep the order they came in, as toSorted is stable.
 */
const byTime = (a: WhatsOnCard, b: WhatsOnCard) =>
  Number(timeOf(a) > timeOf(b)) - Number(timeOf(a) < timeOf(b));

function pushOverview(
  list: FinderItem[],
  { kinds: [talk, ...others], dayTotal }: WhatsOnOverview,
  state: FinderState,
) {
  // Gathers one day's cards from all other kinds, sorts them together and shows the first five. A
  // total of 12 adds a "see all" link, a total of 5 doesn't. Live and anytime never get one,
  // because they are no days that the when filter can take. Without a dayTotal the groups' own
  // totals are added up.
  for (const key of DAY_GROUPS) {
    const groups = others.flatMap((page) => page?.groups.filter((group) => group.key === key) ?? []);
    const items = groups.flatMap((group) => group.items).toSorted(byTime);
    const total = dayTotal[key] ?? groups.reduce((sum, group) => sum + group.total, 0);
    if (items.length > 0) {
      const see = key !== 'live' && key !== 'anytime' && total > PER_DAY ? { when: key } : undefined;
      list.push({ k: 'head', id: `h-${key}`, group: key, label: groupLabel(state.words, key), total, see });
      pushRuns(list, `c-${key}`, items.slice(0, PER_DAY), state.columns, key);
    }
    // Outside the check for items, so the talks keep their place after today even on a day with
    // nothing else.
    if (key === 'today') pushTalk(list, talk, state);
  }
}

/** The head of an only group can say more, as long as it stays true of that group's days. */
function onlyLabel({ words, filters: { where, type, when }, topic }: FinderState, key: DayGroupKey) {
  // The first match wins, so the order matters: a city with all days chosen beats the wording of a
  // type. Null makes the caller fall back to the group's usual label.
  const isSoon = key === 'today' || key === 'tomorrow' || key === 'this_week';
  if (where && where !== 'online' && isSoon && when === 'all') return words.inCityWeek(where.city);
  if (type === 'talk' && key === 'today') return words.openToday;
  if (type === 'deals' && isSoon) return words.endingSoon;
  if (type === 'jobs' && topic) return words.openingsIn(topic);
  return topic && type !== 'all' && when === 'today' ? words.topicKindToday(topic, words.tiles[type]) : null;
}

function pushFiltered(list: FinderItem[], feed: WhatsOnFeedPage, state: FinderState) {
  const { words, filters, talk } = state;
  // Limits talks across all groups together. With 10 allowed and groups of 7 and 6, the first
  // gives 7 and the second 3, and later groups give none. For other types Infinity stays Infinity
  // after each subtraction.
  let allowance = filters.type === 'talk' ? state.talkAllotment : Infinity;
  foldTalk(feed.groups).forEach(({ key, items, total }, at) => {
    // Talks are left out as soon as they have a section of their own, even while it is still being
    // read (null), so they don't appear first and vanish later. Undefined keeps them in their day.
    const taken = items.filter(({ type }) => talk === undefined || type !== 'talk').slice(0, allowance);
    allowance -= taken.length;
    if (taken.length > 0) {
      const label = (feed.groups.length === 1 && onlyLabel(state, key)) || groupLabel(words, key);
      const talks = talk?.groups.find((group) => group.key === key)?.total ?? 0;
      // The group's total still includes the talks removed above, so their count is taken off; the
      // floor of 0 covers two reads that don't agree.
      list.push({ k: 'head', id: `h-${key}`, group: key, label, total: Math.max(0, total - talks) });
      pushRuns(list, `c-${key}`, taken, state.columns, key);
    }
    if (at === 0) pushTalk(list, talk, state);
  });
  // A spent limit comes before the cursor: talks already read may be hidden behind it, and the
  // button has to show them before scrolling loads more.
  if (allowance <= 0) list.push({ k: 'moreTalk', id: 'more-talk' });
  else if (feed.nextCursor) list.push({ k: 'more', id: 'more' });
}

function pushFound(list: FinderItem[], feed: WhatsOnFeedPage, { words, filters, columns }: FinderState) {
  const items = foldedItems(feed);
  if (items.length > 0) {
    list.push({ k: 'head', id: 'h-search', group: 'anytime', label: words.tabWhatsOn, total: feed.total });
    pushRuns(list, 'c-s', items, columns, 'anytime');
  }
  if (feed.nextCursor) list.push({ k: 'more', id: 'more' });
  // Communities alone are a result, too. The empty entry needs no cards, no communities and a
  // search text, so a search that is open but blank shows no "nothing found".
  if (feed.communities?.length) list.push({ k: 'communities', id: 'communities', feed });
  else if (!items.length && filters.q) list.push({ k: 'empty', id: 'empty' });
}

/** The entries of the finder's list. */
export function finderItems(state: FinderState) {
  // The order of the checks below matters. An empty feed is reported without waiting for the
  // overview, and only null means waiting for it: undefined goes on to the feed's own groups.
  const { isSearching, feed, overview } = state;
  const list: FinderItem[] = [{ k: 'lead', id: 'lead' }];
  if (!isSearching) list.push({ k: 'chips', id: 'chips' });
  if (!feed) list.push({ k: 'loading', id: 'loading' });
  else if (isSearching) pushFound(list, feed, state);
  else if (!feed.groups.some(({ items }) => items.length > 0)) list.push({ k: 'empty', id: 'empty' });
  else if (overview === null) list.push({ k: 'loading', id: 'loading' });
  else if (overview) pushOverview(list, overview, state);
  else pushFiltered(list, feed, state);
  return list;
}
