import type { WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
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
  | 'type'
  | 'delivery'
  | 'balanceDuePaise'
  | 'heldPaise'
  | 'paidPaise'
  | 'refundedPaise'
>;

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
  const { can, quote, status } = r;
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
    const isFiles = status === 'delivered' && r.delivery === 'file' && !isBrand;
    const title =
      status === 'proof_sent'
        ? work.mto.approvePayRest(amount)
        : isFiles
          ? work.mto.payDownload(amount)
          : work.payBalance(amount);
    return { title, icon: 'shield', does: 'payRest' };
  }
  if (!can.accept) return null;
  const made = r.delivery === 'parcel' ? work.mto.arrivedAccept : work.mto.acceptDownload;
  const deal = hasMoney(r) ? work.accept(rupees(r.paidPaise - r.refundedPaise)) : work.acceptPlain;
  return { title: isBrand ? deal : made, icon: 'check', does: 'accept' };
}

/** What the creator gets once the work is accepted and paid. */
export const acceptPaise = ({
  paidPaise,
  refundedPaise,
  balanceDuePaise,
}: Pick<WorkRequest, 'paidPaise' | 'refundedPaise' | 'balanceDuePaise'>) =>
  paidPaise - refundedPaise + balanceDuePaise;

/** Accepting then releases money, and is asked about first. */
export const hasMoney = ({ heldPaise, paidPaise }: Pick<WorkRequest, 'heldPaise' | 'paidPaise'>) =>
  heldPaise > 0 || paidPaise > 0;

const BEFORE_WORK: readonly WorkRequestStatus[] = ['requested', 'quoted', 'changes_requested', 'paid'];
const BEFORE_POSTING: readonly WorkRequestStatus[] = [...BEFORE_WORK, 'in_progress', 'proof_sent'];
const MADE: readonly WorkRequestStatus[] = ['paid', 'in_progress', 'proof_sent', 'delivered', 'accepted'];

/** What the platform takes from a member beside the main action. */
export const memberMay = (
  r: Pick<
    WorkRequest,
    'status' | 'delivery' | 'disputeTicketId' | 'revisionsUsed' | 'quote' | 'shippingAddress'
  >,
) => ({
  callOff: BEFORE_WORK.includes(r.status),
  changeAddress: r.shippingAddress !== null && BEFORE_POSTING.includes(r.status),
  report: MADE.includes(r.status) && !r.disputeTicketId,
  askChange: r.status === 'proof_sent' || (r.status === 'delivered' && r.delivery === 'file'),
  hasChangesLeft: r.revisionsUsed < (r.quote?.revisions ?? 0),
});

type StateKey = keyof Strings['work']['memberPage']['states'];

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
      disputed: r.settlesAt ? 'answered' : 'disputed',
      resolved: r.refundedPaise > 0 ? 'settled' : 'resolved',
      cancelled: r.refundedPaise > 0 ? 'refunded' : 'withdrawn',
      declined: 'declined',
    } satisfies Record<WorkRequestStatus, StateKey>
  )[r.status];

/** Where a request stands for its member. */
export function memberCopy(strings: Strings, r: WorkRequest, first: string) {
  const state = stateOf(r);
  const isOrder = state === 'order';
  const money = rupees(isOrder ? firstPaise(r.quote) : r.refundedPaise || r.balanceDuePaise);
  const told = r.settlesAt ? shortDate(r.settlesAt) : money;
  const [title = '', meaning = ''] = strings.work.memberPage.states[state](first, told);
  const tag = isOrder || state === 'answered' ? strings.work.word.needs : strings.work.status[r.status];
  return { title, meaning: closeReasonText(strings, r) ?? meaning, tag };
}

/** What the creator's side has shown of a piece that goes by post. */
export const piecePhotos = ({ events }: Pick<WorkRequest, 'events'>) =>
  events
    .filter(({ kind }) => kind === 'shipped' || kind === 'proof_sent')
    .flatMap(({ files }) => files.map(({ id }) => id));
