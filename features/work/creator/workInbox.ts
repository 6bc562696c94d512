/*
 * Turns a creator's work rows into what an inbox shows: a section, a line of details, a time and
 * an order. The status picks the section through one table, and both the details and the due day
 * build on that section. Money comes in as paise and is turned into rupees for display. Rows with
 * a due day sort by it; the others get the key '9999', which as text follows any present-day date,
 * and are then sorted by their last update, newest first.
 */
import type { WorkLaneRow, WorkRequestStatus } from '@/contract/workRequests';
import { byText } from '@/core/format/byText';
import { weekday } from '@/core/format/dates/dayWords';
import { istDayKey } from '@/core/format/dayKeys';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/stringsFor';

import { ymd } from '../thread/workTimes';
import { colleagueOf } from './creatorState';

/** By what the creator has to do next, the most urgent first. */
export const SECTIONS = ['problems', 'new', 'paid', 'making', 'quoted', 'delivered', 'done'] as const;
/**
 * Derived from the list above, so a section added there must also get its parts in metaOf before
 * the types check.
 */
export type WorkInboxSection = (typeof SECTIONS)[number];

/**
 * The satisfies clause makes the type check fail when a status has no section or names an unknown
 * one.
 */
const SECTION_OF = {
  disputed: 'problems',
  requested: 'new',
  changes_requested: 'new',
  quoted: 'quoted',
  paid: 'paid',
  in_progress: 'making',
  proof_sent: 'delivered',
  delivered: 'delivered',
  accepted: 'done',
  resolved: 'done',
  cancelled: 'done',
  declined: 'done',
} satisfies Record<WorkRequestStatus, WorkInboxSection>;

/**
 * The result may be undefined at run time, when a row carries a status that the table doesn't
 * know. metaOf then shows the requester's name alone.
 */
export const sectionOf = ({ status }: Pick<WorkLaneRow, 'status'>): WorkInboxSection | undefined =>
  SECTION_OF[status];

/**
 * 150,000 paise is ₹1,500 and gives "1.5k"; 80,000 paise is ₹800 and gives "800". The rupee sign
 * is left to the caller.
 */
function short(paise: number) {
  const amount = paise / 100;
  return amount >= 1000
    ? `${(amount / 1000).toLocaleString('en-IN', { maximumFractionDigits: 1 })}k`
    : amount.toLocaleString('en-IN', { maximumFractionDigits: 0 });
}

/** "₹1–5k" */
export function budgetShort(minPaise: number | null | undefined, maxPaise: number | null | undefined) {
  // With one bound given, both become equal and a single amount is told instead of a range.
  const low = minPaise ?? maxPaise;
  const high = maxPaise ?? minPaise;
  if (!low || !high) return null;
  if (low === high) return `₹${short(low)}`;
  // 100,000 paise is ₹1,000, where short starts to write "k". The low end drops its "k" only if
  // both ends have one: "₹1–5k", but "₹800–1.5k", where a bare 800 must not read as thousands.
  const isThousands = low >= 100_000 && high >= 100_000;
  return `₹${isThousands ? short(low).replace(/k$/, '') : short(low)}–${short(high)}`;
}

/** Finished and paid in full: its parcel waits for its maker, not for its buyer. */
const isToPost = ({ status, balanceDuePaise }: WorkLaneRow) =>
  status === 'proof_sent' && balanceDuePaise === 0;

/** Whether a parcel has arrived, its buyer says by accepting it. */
const isPosted = ({ status, delivery }: WorkLaneRow) => status === 'delivered' && delivery === 'parcel';

export function metaOf(strings: Strings, row: WorkLaneRow, myId?: string) {
  const { work } = strings;
  const { inbox, status, creatorPage } = work;
  // ship() gives several texts, of which the first is used. Should there be none, the empty string
  // is filtered out at the end.
  const [toPost = ''] = creatorPage.states.ship();
  const colleague = colleagueOf(row, myId);
  const price = row.pricePaise
    ? dotted(rupees(row.pricePaise), refundedWords(row.refundedPaise, strings))
    : null;
  // Without a held amount of its own, the row's whole price counts as held.
  const heldPaise = row.heldPaise ?? row.pricePaise;
  const held = heldPaise ? rupees(heldPaise) : null;
  // Accepted by itself, while its buyer had paid the first part alone.
  const owedPaise = row.status === 'accepted' && row.balanceDuePaise;
  // A price that has been set replaces the budget: at 220,000 paise the row says ₹2,200, whatever
  // the budget was.
  const asked = [
    price ?? budgetShort(row.budgetMinPaise, row.budgetMaxPaise),
    row.neededBy && inbox.by(ymd(row.neededBy)),
  ];
  // The parts of all sections are built for any row, though one list is used. So each expression
  // must cope with rows of other sections; null and empty parts are dropped when the line is
  // joined.
  const parts = {
    problems: [held && inbox.onHold(held)],
    new: asked,
    paid: [held && inbox.held(held)],
    making: [colleague && creatorPage.states.colleague('', colleague)[0]!, held && inbox.held(held)],
    quoted: asked,
    delivered: [isToPost(row) ? toPost : isPosted(row) ? work.mto.shipped : status[row.status], price],
    done: owedPaise ? [work.balanceUnpaid, rupees(owedPaise)] : [status[row.status], price],
  } satisfies Record<WorkInboxSection, (string | null)[]>;
  const section = sectionOf(row);
  return [row.requesterName, ...(section ? parts[section] : [])].filter(Boolean).join(' · ');
}

/** The day on which a piece is due, while it has yet to be made or posted. */
const dueOn = (row: WorkLaneRow) =>
  ((['paid', 'making'].includes(sectionOf(row)!) || isToPost(row)) && row.readyBy) || null;

/** What is due first, then the newest. */
export const inOrder = (rows: readonly WorkLaneRow[]) =>
  rows.toSorted((a, b) => byText(dueOn(a) ?? '9999', dueOn(b) ?? '9999') || byText(b.updatedAt, a.updatedAt));

/**
 * Takes now from the caller, so that a whole list can be told from one moment.
 */
export function whenOf(strings: Strings, row: WorkLaneRow, now: number) {
  const day = dueOn(row);
  return day ? strings.work.inbox.by(ymd(day)) : agoOf(strings, row.updatedAt, now);
}

/**
 * The bounds count minutes that have passed, not calendar days: 1,440 is one day, 2,880 two and
 * 10,080 seven. Below seven days a weekday name can mean one day alone. A moment just now, or
 * slightly ahead of this clock, reads as 1 minute.
 */
export function agoOf({ work: { inbox } }: Strings, moment: string, now: number) {
  const time = new Date(moment);
  const minutes = Math.max(1, Math.round((now - time.getTime()) / 60_000));
  if (minutes < 60) return inbox.agoMin(minutes);
  if (minutes < 1440) return inbox.agoH(Math.round(minutes / 60));
  if (minutes < 2880) return inbox.yesterday;
  if (minutes < 10_080) return weekday(time);
  return ymd(istDayKey(moment));
}
