import type { WorkRequest, WorkRequestStatus } from '../workRequests';

type Standing = Pick<WorkRequest, 'status' | 'disputedFrom' | 'deliveredAt'>;

/** How far the work is. It goes on while a problem with it is reported. A piece can count as accepted before it is posted. */
export const stageOf = ({ status, disputedFrom, deliveredAt }: Standing) =>
  status === 'accepted' && !deliveredAt ? 'proof_sent' : (status === 'disputed' && disputedFrom) || status;

export const BEFORE_POSTING: readonly WorkRequestStatus[] = [
  'requested',
  'quoted',
  'changes_requested',
  'paid',
  'in_progress',
  'proof_sent',
];

/** Nothing has been finished by what was asked for. */
export const mayCorrect = (request: Standing) =>
  stageOf(request) !== 'proof_sent' && BEFORE_POSTING.includes(stageOf(request));

/** A problem can be reported with these. */
export const REPORTABLE: readonly WorkRequestStatus[] = [
  'paid',
  'in_progress',
  'proof_sent',
  'delivered',
  'accepted',
];

/** Begun work of which a part has come back: its member may leave it at that, and the rest is its maker's. */
export const mayEnd = (request: Standing & Pick<WorkRequest, 'refundedPaise'>) =>
  ['in_progress', 'proof_sent'].includes(stageOf(request)) && request.refundedPaise > 0;

/** Whether its member may ask for a change to finished work. Whoever pays the rest for its photos approves of them. */
export function takesChanges(request: Standing & Pick<WorkRequest, 'delivery' | 'events'>) {
  const stage = stageOf(request);
  if (stage !== 'proof_sent') return stage === 'delivered' && request.delivery === 'file';
  const last = request.events.findLast(({ kind }) => kind === 'proof_sent' || kind === 'balance_paid');
  return request.status !== 'accepted' && last?.kind !== 'balance_paid';
}
