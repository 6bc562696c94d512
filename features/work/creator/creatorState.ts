/*
 * Turns a request into what its creator reads about it: a title, a meaning, and a tag that says
 * whose turn it is. `creatorCopy` settles on one state, asking first for a colleague at work, then
 * for an answered problem, then for a kind from `creatorStateKind`, and last for the plain status.
 * That state then picks the words, the amount or day told in them, and the turn.
 */
import { mayEnd } from '@/contract/agreed/work';
import type { WorkRequest } from '@/contract/workRequests';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import type { Strings } from '@/strings/stringsFor';

import { endsSettled, hasFreeChange } from '../request/requestRules';

type Asked = Pick<WorkRequest, 'viewer' | 'type' | 'status' | 'can'>;
type Known = Asked &
  Pick<WorkRequest, 'revisionsUsed' | 'paidAt' | 'rating' | 'balanceDuePaise' | 'balanceUnpaid'>;

/** States that need more than the usual page. */
export type CreatorStateKind =
  | 'disputed'
  | 'changes'
  | 'revision'
  | 'cancelled'
  | 'rated'
  | 'paid'
  | 'rest'
  | 'done'
  | 'resolved';

/**
 * Comparing with `true` turns a missing permission into `false`, so the result is a plain boolean.
 */
export const creatorNewPage = ({ viewer, type, status, can }: Asked) =>
  viewer === 'creator' && type !== 'brand_deal' && status === 'requested' && can.quote === true;

/**
 * `null` stands for the usual page. Status alone is often not enough: work in progress with one
 * revision used is a 'revision' only while `can.deliver` holds.
 */
export function creatorStateKind(r: Known): CreatorStateKind | null {
  if (r.viewer !== 'creator' || r.type === 'brand_deal') return null;
  switch (r.status) {
    case 'disputed':
    case 'resolved':
      return r.status;
    case 'changes_requested':
      return 'changes';
    case 'in_progress':
      return r.revisionsUsed > 0 && r.can.deliver ? 'revision' : null;
    case 'cancelled':
      return r.paidAt ? 'cancelled' : null;
    case 'paid':
      return r.can.start ? 'paid' : null;
    case 'proof_sent':
      return r.balanceDuePaise > 0 ? 'rest' : null;
    // The rating is asked first, so rated work is 'rated' even with a balance unpaid. Unrated work
    // with an unpaid balance gives `null`, which `stateOf` turns into 'unpaid'.
    case 'accepted':
      return r.rating ? 'rated' : r.balanceUnpaid ? null : 'done';
    default:
      return null;
  }
}

type StateKey = keyof Strings['work']['creatorPage']['states'];

/** A problem that was answered ends the work, or lets it go on. */
function answeredState(r: WorkRequest): StateKey | null {
  const ends = endsSettled(r);
  // A day of settling decides before the status is looked at; without one, only an answered
  // dispute counts here.
  if (r.settlesAt) return ends ? 'answered' : 'goesOn';
  if (r.status !== 'disputed' || !r.problemAnswered) return null;
  return ends ? 'replied' : 'repliedGoesOn';
}

/**
 * The table catches what the two calls before it leave as `null`: a request cancelled before it
 * was paid becomes 'withdrawn'. `satisfies` makes a status without an entry a type error.
 */
const stateOf = (r: WorkRequest): StateKey =>
  answeredState(r) ??
  creatorStateKind(r) ??
  (
    {
      requested: 'new',
      quoted: r.payFirst ? 'ordered' : 'quoted',
      changes_requested: 'changes',
      paid: 'paid',
      in_progress: r.revisionsUsed > 0 ? 'revision' : 'making',
      proof_sent: r.balanceDuePaise > 0 ? 'rest' : hasFreeChange(r) ? 'shown' : 'ship',
      delivered: r.delivery === 'parcel' ? 'shipped' : 'delivered',
      accepted: r.balanceUnpaid ? 'unpaid' : 'done',
      disputed: 'disputed',
      resolved: 'resolved',
      cancelled: r.paidAt ? 'cancelled' : 'withdrawn',
      declined: 'declined',
    } satisfies Record<WorkRequest['status'], StateKey>
  )[r.status];

/**
 * States whose words name an amount. For the others `creatorCopy` tells a day, if there is one.
 */
const AMOUNT: Partial<Record<StateKey, 'paidPaise' | 'balanceDuePaise' | 'heldPaise'>> = {
  paid: 'paidPaise',
  rest: 'balanceDuePaise',
  unpaid: 'balanceDuePaise',
  disputed: 'heldPaise',
};

/**
 * A state in neither this list nor `OVER` counts as the creator's own turn, so a new state that
 * waits for somebody else has to be added here.
 */
const THEIRS: readonly StateKey[] = [
  'colleague',
  'quoted',
  'ordered',
  'answered',
  'goesOn',
  'rest',
  'delivered',
  'shipped',
  'unpaid',
];
const OVER: readonly StateKey[] = ['done', 'rated', 'resolved', 'cancelled', 'withdrawn', 'declined'];

/** The first name of somebody else of the team who makes it. */
export const colleagueOf = ({ maker }: Pick<WorkRequest, 'maker'>, myId?: string) =>
  maker && maker.id !== myId ? firstName(maker.name) : null;

/** Where a request stands for its creator, and whose turn it is. */
export function creatorCopy(
  { work: { creatorPage } }: Strings,
  r: WorkRequest,
  first: string,
  myId?: string,
) {
  // A colleague matters only while the work is being made, and then goes before any other state,
  // also 'revision'.
  const colleague = r.status === 'in_progress' ? colleagueOf(r, myId) : null;
  const state = colleague ? 'colleague' : stateOf(r);
  const amount = AMOUNT[state];
  const day = r.settlesAt ?? r.acceptsAt;
  // One word is told, by rank: colleague, amount, day, nothing. The test is on the name of the
  // field, so an amount of 0 is still written out.
  const told = colleague ?? (amount ? rupees(r[amount]) : day ? shortDate(day) : '');
  const [title = '', stands = ''] = creatorPage.states[state](first, told);
  const meaning = [stands, mayEnd(r) && creatorPage.mayEnd(first)].filter(Boolean).join(' ');
  const turn = OVER.includes(state) ? 'over' : THEIRS.includes(state) ? 'theirs' : 'mine';
  const tone = ({ mine: 'gold', theirs: 'soft', over: 'mint' } as const)[turn];
  return { title, meaning, tag: creatorPage.turn[turn], tagTone: tone, isOver: turn === 'over' };
}
