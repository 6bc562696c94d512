/*
 * Turns the chats that were read and the reader's choice into the flat list of entries that the
 * screen draws. chatEntries picks one of two views, and both narrow rows with pick and lay out
 * sections with entriesOf, which adds the heads and tells each row where it stands in its card.
 * The chats view runs from paid questions over members to creators, with the archive and the
 * drafts at its end. The groups view gives one line for each community, or the groups of the
 * chosen one.
 */
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { rupees } from '@/core/format/rupees';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import type { Strings } from '@/strings/Strings';

import { type ChatItem, isWaiting, questionOf } from '../ChatItem';
import { byDeadline, paidSum } from '../paid/paidSum';

export type ChatFilter = 'all' | 'unread' | 'waiting' | 'paid';

export interface ChatsChoice {
  view: 'chats' | 'groups';
  filter: ChatFilter;
  communityId: string | null;
}

/** Where an entry stands in its card. */
type Slice = { first: boolean; last: boolean };

/**
 * The field t tells which shape an entry has. Entries with a Slice are rows of a card and need it
 * to draw the card's ends; seePaid has none because it only ever closes one.
 */
export type ChatListEntry = { key: string } & (
  | { t: 'head'; title: string; line?: string; community?: MyCommunity; first: boolean }
  | ({ t: 'chat'; item: ChatItem; paid: boolean } & Slice)
  | { t: 'seePaid'; n: number }
  | { t: 'more'; loading: boolean }
  | ({ t: 'drafts'; communityId: string; n: number } & Slice)
  | ({ t: 'archived'; count: number } & Slice)
  | { t: 'empty'; title: string; body: string; action: 'groups' | 'find' }
  | ({ t: 'community'; community: MyCommunity; line: string; unread: number } & Slice)
  | { t: 'note'; text: string }
);

export interface ChatsFacts {
  /** The newest first. */
  live: readonly ChatItem[];
  /**
   * Kept apart from live: these give the count at the list's end, and their open questions join
   * only under the paid filter.
   */
  archived: readonly ChatItem[];
  hasInbox: boolean;
  totals: { open: number; paidPaise: number };
  older: { hasMore: boolean; loading: boolean };
  /** Everything was read: a list without rows is really empty. */
  isWhole: boolean;
}

interface Section {
  key: string;
  head: { title: string; line?: string; community?: MyCommunity };
  rows: readonly ChatItem[];
  /**
   * Follows the rows, and keeps the section in the list even when it has no rows.
   */
  extra?: ChatListEntry | null;
}

const PAID_ROWS = 3;

/**
 * Of three rows, place 0 is first and place 2 is last; a single row is both.
 */
const sliceAt = (at: number, count: number): Slice => ({ first: at === 0, last: at === count - 1 });
const unreadIn = (rows: readonly ChatItem[]) => rows.reduce((sum, { unread }) => sum + unread, 0);
const note = (text: string): ChatListEntry => ({ t: 'note', key: 'note', text });

/**
 * The conditions add up, and an unset community or the filter all lets everything pass. The filter
 * paid changes nothing here: chatsView handles it.
 */
const pick = (items: readonly ChatItem[], { filter, communityId }: ChatsChoice) =>
  items.filter(
    (item) =>
      (!communityId || item.communityId === communityId) &&
      (filter !== 'unread' || item.unread > 0) &&
      (filter !== 'waiting' || isWaiting(item)),
  );

/**
 * Empty sections go before places are counted, so the first one left gets the head marked first.
 * Members without a row but with older ones to read keep their head, as extra counts too.
 */
const entriesOf = (sections: readonly Section[]) =>
  sections
    .filter(({ rows, extra }) => rows.length > 0 || extra)
    .flatMap(({ key, head, rows, extra }, place): ChatListEntry[] => [
      { t: 'head', key: `h:${key}`, first: place === 0, ...head },
      ...rows.map((item, at): ChatListEntry => {
        // The line about more members stands under their card, which ends with its last row.
        const slice = sliceAt(at, rows.length + (extra?.t === 'seePaid' ? 1 : 0));
        // Three paid rows with seePaid make a count of 4, so the row at place 2 is not last and
        // the card stays open for the line below.
        return { t: 'chat', key: item.key, item, paid: key === 'paid', ...slice };
      }),
      ...(extra ? [extra] : []),
    ]);

function endRows({ live, archived: { length: count } }: ChatsFacts): ChatListEntry[] {
  const waiting = live.filter(isWaiting);
  // The queue of the one who wrote last leads on to those of my other communities.
  const communityId = waiting[0]?.communityId;
  // This counts the waiting chats of every community, while communityId is that of the newest one
  // alone.
  const n = waiting.length;
  const rows: ChatListEntry[] = [];
  // The two rows share one card. With both, archived is first and drafts is last; either one alone
  // is first and last at once.
  if (count > 0) rows.push({ t: 'archived', key: 'archived', count, first: true, last: !communityId });
  if (communityId) rows.push({ t: 'drafts', key: 'drafts', communityId, n, first: count === 0, last: true });
  // The note in front comes only with a row behind it, so an empty end adds nothing to the list.
  return rows.length > 0 ? [{ t: 'note', key: 'h:ends', text: '' }, ...rows] : [];
}

function chatsView(facts: ChatsFacts, choice: ChatsChoice, { homeChats: words, shell }: Strings) {
  const { live, archived, hasInbox, totals, older } = facts;
  const unfiltered = choice.filter === 'all' && !choice.communityId;
  const paidOnly = hasInbox && choice.filter === 'paid';
  const others = live.filter(({ kind }) => kind !== 'group');
  const picked = pick(others, choice);
  // A question waits, and lapses, in an archived chat as well: whoever looks for what is paid for finds it.
  const paid = [...picked, ...(paidOnly ? pick(archived, choice) : [])]
    .filter(({ priority }) => priority)
    .toSorted((a, b) => byDeadline(questionOf(a), questionOf(b)));
  // Unfiltered, the head takes the totals, since live may hold only part of the questions.
  // Otherwise it sums whatever passed, before the cut to PAID_ROWS: four waiting questions give a
  // head for 4 above three rows.
  const sum = unfiltered ? totals : paidSum(paid.map(questionOf));

  // The closing line gives totals.open even under a filter, because it leads to the page of all
  // paid questions. The cut is lifted under the paid filter, where this is the only section.
  const paidSection: Section = {
    key: 'paid',
    head: { title: words.paidHead(sum.open), line: words.paidSub(rupees(sum.paidPaise)) },
    rows: paidOnly ? paid : paid.slice(0, PAID_ROWS),
    extra: paid.length > 0 ? { t: 'seePaid', key: 'see-paid', n: totals.open } : null,
  };
  // Members with an open question are left out, since they stand in the paid section and would
  // otherwise appear twice under the same key. The line for older chats belongs to the unfiltered
  // list only.
  const members: Section = {
    key: 'members',
    head: { title: words.membersHead, line: words.membersSub },
    rows: picked.filter(({ kind, priority }) => kind === 'member' && !priority),
    extra: unfiltered && older.hasMore ? { t: 'more', key: 'more', loading: older.loading } : null,
  };
  const creators: Section = {
    key: 'creators',
    head: { title: words.creatorsHead },
    rows: picked.filter(({ kind }) => kind === 'dm'),
  };
  const entries = entriesOf(paidOnly ? [paidSection] : [paidSection, members, creators]);

  // Chats that exist but do not pass the choice give a note; no chats at all give the empty card.
  // Until everything is read neither is added, as a later page may still bring a row.
  if (entries.length === 0 && facts.isWhole) {
    // This matters only when others is empty, so anything in live is then a group and the card can
    // lead to the groups.
    const action = live.length > 0 ? 'groups' : 'find';
    entries.push(
      others.length > 0
        ? note(choice.communityId ? shell.chats.noMatch : words.noUnread)
        : { t: 'empty', key: 'empty', title: words.noMessagesTitle, body: words.noMessagesBody, action },
    );
  }
  return unfiltered ? [...entries, ...endRows(facts)] : entries;
}

/** The community with the newest message first. */
function byCommunity(live: readonly ChatItem[], { chatMedia }: Strings) {
  // A Map keeps the order of insertion, so with the newest chats first in live the communities
  // follow their newest group. The first group met also supplies the preview; later ones only add
  // a row.
  const lists = new Map<string, { community: MyCommunity; preview: string | null; rows: ChatItem[] }>();
  for (const item of live) {
    if (item.row.kind !== 'group') continue;
    const { community, group } = item.row;
    const known = lists.get(community.id);
    if (known) known.rows.push(item);
    else {
      const said = localPreview(group.lastMessagePreview, chatMedia) || null;
      // This is false for one's own message, which is then quoted without a name. From someone
      // else, 'Imran' and 'At six' become 'Imran: At six'.
      const author = !group.lastMessageFromMe && group.lastMessageAuthor;
      lists.set(community.id, {
        community,
        preview: said && author ? `${author}: ${said}` : said,
        rows: [item],
      });
    }
  }
  return [...lists.values()];
}

function groupsView({ live, isWhole }: ChatsFacts, choice: ChatsChoice, strings: Strings): ChatListEntry[] {
  const words = strings.homeChats;
  const lists = byCommunity(live, strings);
  // No groups before everything is read gives an empty list, and the screen fills the place with
  // its loading rows or an error.
  if (lists.length === 0)
    return isWhole
      ? [{ t: 'empty', key: 'empty', title: words.noGroupsTitle, body: words.noGroupsBody, action: 'find' }]
      : [];
  // The overview takes no notice of the filter. Its unread number adds up messages over the
  // groups: 2 and 3 give 5.
  if (!choice.communityId)
    return lists.map(({ community, preview, rows }, at) => ({
      t: 'community',
      key: `c:${community.id}`,
      community,
      line: words.communityGroupsLine(rows.length, preview),
      unread: unreadIn(rows),
      ...sliceAt(at, lists.length),
    }));
  // The head counts all groups of the community, before pick narrows the rows below it.
  // Communities other than the chosen one are left without rows, and entriesOf drops them.
  const entries = entriesOf(
    lists.map(({ community, rows }) => ({
      key: community.id,
      head: { title: community.name, line: words.groupsLine(rows.length, unreadIn(rows)), community },
      rows: pick(rows, choice),
    })),
  );
  // Groups exist by this point, so an empty result means that none fits the choice, and a note
  // says so even while pages are still to come.
  return entries.length > 0 ? entries : [note(strings.shell.chats.noMatch)];
}

/** The list as it is drawn, from top to bottom. */
export const chatEntries = (facts: ChatsFacts, choice: ChatsChoice, strings: Strings) =>
  choice.view === 'groups' ? groupsView(facts, choice, strings) : chatsView(facts, choice, strings);
