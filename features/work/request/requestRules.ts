import {
  BEFORE_POSTING,
  mayCorrect,
  mayEnd,
  REPORTABLE,
  stageOf,
  takesChanges,
} from '@/contract/agreed/work';
import type { WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { shortUntil } from '@/core/format/inIndia';
import type { IconName } from '@/kit/icons/glyphNames';
import type { Strings } from '@/strings/stringsFor';

import { closeReasonText } from '../thread/workStatus';

/** How finished work is shown to its member. */
export type DoneKind = 'files' | 'shipped' | 'done';

export function doneKindOf(
  r: Pick<WorkRequest, 'viewer' | 'status' | 'delivery' | 'shipment' | 'balanceUnpaid'>,
): DoneKind | null {
  if (r.viewer !== 'member') return null;
  if (r.status === 'delivered') return r.delivery === 'file' ? 'files' : r.shipment ? 'shipped' : null;
  return r.status === 'accepted' && !r.balanceUnpaid ? 'done' : null;
}

type Payable = Pick<
  WorkRequest,
  | 'can'
  | 'quote'
  | 'payFirst'
  | 'status'
  | 'disputedFrom'
  | 'deliveredAt'
  | 'type'
  | 'delivery'
  | 'balanceDuePaise'
  | 'heldPaise'
  | 'paidPaise'
  | 'refundedPaise'
  | 'releasedPaise'
  | 'latestDelivery'
>;

/** Reported work of which its member has all, a parcel or files whose rest is paid: accepting it only releases the money. */
export const isAllThere = ({ status, latestDelivery }: Pick<WorkRequest, 'status' | 'latestDelivery'>) =>
  status === 'disputed' && !latestDelivery?.files.some(({ locked }) => locked);

interface MemberAction {
  title: string;
  icon: IconName;
  does: 'approve' | 'payRest' | 'accept';
}

/** What is paid when a quote is approved. */
export const firstPaise = (quote: Pick<WorkRequest, 'quote'>['quote']) =>
  quote?.depositPaise || quote?.pricePaise || 0;

/** The one thing that the member does next. */
export function memberAction({ work }: Strings, r: Payable): MemberAction | null {
  const { can, quote } = r;
  const stage = stageOf(r);
  const isBrand = r.type === 'brand_deal';
  if (can.approve && quote) {
    const amount = rupees(firstPaise(quote));
    return {
      title: r.payFirst ? work.mto.pay(amount) : work.approve(amount),
      icon: 'shield',
      does: 'approve',
    };
  }
  if (can.payBalance) {
    const amount = rupees(r.balanceDuePaise);
    const isFiles = stage === 'delivered' && r.delivery === 'file' && !isBrand;
    const title =
      stage === 'proof_sent'
        ? work.mto.approvePayRest(amount)
        : isFiles
          ? work.mto.payDownload(amount)
          : work.payBalance(amount);
    return { title, icon: 'shield', does: 'payRest' };
  }
  if (!can.accept) return null;
  // Whoever has reported that it came broken says with "It has arrived" only that it came.
  const isDeal = isBrand || isAllThere(r);
  const made = r.delivery === 'parcel' ? work.mto.arrivedAccept : work.mto.acceptDownload;
  const deal = hasMoney(r)
    ? work.accept(rupees(r.paidPaise - r.refundedPaise - r.releasedPaise))
    : work.acceptPlain;
  return { title: isDeal ? deal : made, icon: 'check', does: 'accept' };
}

/** What the creator gets once the work is accepted and paid. A part may be theirs already. */
export const acceptPaise = ({
  paidPaise,
  refundedPaise,
  releasedPaise,
  balanceDuePaise,
}: Pick<WorkRequest, 'paidPaise' | 'refundedPaise' | 'releasedPaise' | 'balanceDuePaise'>) =>
  paidPaise - refundedPaise - releasedPaise + balanceDuePaise;

/** Accepting then releases money, and is asked about first. */
export const hasMoney = ({ heldPaise, paidPaise }: Pick<WorkRequest, 'heldPaise' | 'paidPaise'>) =>
  heldPaise > 0 || paidPaise > 0;

const BEFORE_WORK: readonly WorkRequestStatus[] = ['requested', 'quoted', 'changes_requested', 'paid'];

/** What the platform takes from a member beside the main action. */
export const memberMay = (
  r: Pick<
    WorkRequest,
    | 'status'
    | 'disputedFrom'
    | 'deliveredAt'
    | 'delivery'
    | 'disputeTicketId'
    | 'revisionsUsed'
    | 'quote'
    | 'shippingAddress'
    | 'refundedPaise'
    | 'events'
  >,
) => {
  const stage = stageOf(r);
  return {
    callOff: BEFORE_WORK.includes(stage) || mayEnd(r),
    changeAddress: r.shippingAddress !== null && BEFORE_POSTING.includes(stage),
    correct: mayCorrect(r),
    report: REPORTABLE.includes(r.status) && !r.disputeTicketId,
    askChange: takesChanges(r),
    hasChangesLeft: r.revisionsUsed < (r.quote?.revisions ?? 0),
  };
};

/** Whether one of the free changes can be asked for now. */
export function hasFreeChange(r: Parameters<typeof memberMay>[0]) {
  const { askChange, hasChangesLeft } = memberMay(r);
  return askChange && hasChangesLeft;
}

type StateKey = keyof Strings['work']['memberPage']['states'];

/** Whether the work ends once nobody disagrees with an answer to a problem; else it goes on from where it was. */
export const endsSettled = (
  r: Pick<WorkRequest, 'status' | 'disputedFrom' | 'deliveredAt' | 'balanceDuePaise'>,
) => !r.disputedFrom || (stageOf(r) === 'delivered' && r.balanceDuePaise === 0);

const stateOf = (r: WorkRequest): StateKey =>
  (
    {
      requested: 'requested',
      quoted: r.payFirst ? 'order' : 'quoted',
      changes_requested: 'changes',
      paid: 'paid',
      in_progress: 'making',
      proof_sent: r.balanceDuePaise > 0 ? 'rest' : 'ship',
      delivered: 'sent',
      accepted: 'unpaid',
      disputed: r.settlesAt
        ? endsSettled(r)
          ? 'answered'
          : 'goesOn'
        : r.problemAnswered
          ? 'replied'
          : 'disputed',
      resolved: r.refundedPaise > 0 ? 'settled' : 'resolved',
      cancelled: r.refundedPaise > 0 ? 'refunded' : 'withdrawn',
      declined: 'declined',
    } satisfies Record<WorkRequestStatus, StateKey>
  )[r.status];

/** Where a request stands for its member. */
export function memberCopy(strings: Strings, r: WorkRequest, first: string) {
  const state = stateOf(r);
  const isOrder = state === 'order';
  const money = rupees(
    isOrder ? firstPaise(r.quote) : (state !== 'unpaid' && r.refundedPaise) || r.balanceDuePaise,
  );
  const told = r.settlesAt ? shortUntil(r.settlesAt) : money;
  const { states } = strings.work.memberPage;
  const [title = '', stands = ''] = states[state](first, told);
  // A part refund is an answer, too: it says whether there is a reason to write back.
  const back = r.settlesAt && r.refundedPaise > 0 && states.settled(first, money)[1];
  const meaning = [back, stands].filter(Boolean).join(' ');
  const end = mayEnd(r) && strings.work.memberPage.mayEnd;
  const tag = isOrder || r.settlesAt ? strings.work.word.needs : strings.work.status[r.status];
  const said = closeReasonText(strings, r) ?? lateText(strings, r, first) ?? meaning;
  return { title, meaning: [said, end].filter(Boolean).join(' '), tag };
}

/** What to do about work that should have been ready by now. Until it has begun, it is called off: the page says so. */
function lateText({ work }: Strings, r: WorkRequest, first: string) {
  const { late, lateShip, lateSafe } = work.memberPage;
  const what = r.status === 'in_progress' ? late : r.status === 'proof_sent' && lateShip;
  return what && r.lateDays > 0 && memberMay(r).report
    ? [what(first), r.heldPaise > 0 && lateSafe].filter(Boolean).join(' ')
    : null;
}

/** The form for a new request, with the words and the choices of this one. */
export function againPath(
  communityId: string,
  { brief, style, events }: Pick<WorkRequest, 'brief' | 'style' | 'events'>,
) {
  // The first entry of the thread names the choices below the brief.
  const chosen = style && events[0]?.body?.slice(brief.length).trim();
  const begin = { copy: brief, ...(style && { styleId: style.id }), ...(chosen && { chosen }) };
  return `/community/${communityId}/work/new?${new URLSearchParams(begin)}`;
}

/** One press hands over two files, as a phone asks for each where it goes. Of more, also of earlier ones, they would pass for all. */
export function downloadsAtOnce(r: Pick<WorkRequest, 'latestDelivery' | 'events'>) {
  const count = r.latestDelivery?.files.length ?? 0;
  return count > 0 && count <= 2 && earlierFiles(r).length === 0;
}

/** What was handed over before the last time, and has not come again under its name: often only what was changed does. */
export function earlierFiles({ events }: Pick<WorkRequest, 'events'>) {
  const handed = events.filter(({ kind }) => kind === 'delivered').toReversed();
  return handed.slice(1).flatMap(({ files }, at) => {
    const since = handed.slice(0, at + 1).flatMap((event) => event.files.map(({ name }) => name));
    return files.filter(({ name }) => name === null || !since.includes(name));
  });
}

/** The finished piece as it was shown last, and its parcel. What was sent back stays in the thread. */
export function piecePhotos({ events }: Pick<WorkRequest, 'events'>) {
  const last = events.findLastIndex(({ kind }) => kind === 'proof_sent');
  return events
    .filter(({ kind }, at) => at === last || (at > last && kind === 'shipped'))
    .flatMap(({ files }) => files.map(({ id }) => id));
}
