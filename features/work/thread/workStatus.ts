/*
 * Holds the tables and wording that the views of a request share: a tone and a step for each
 * status, icons for each kind of event, and functions that put events, reminders, titles, close
 * reasons and files into words. The functions take the strings as an argument instead of calling a
 * hook, so they also run outside a component. Null means that there is nothing to show, and
 * callers then leave the line out.
 */
import { stageOf } from '@/contract/agreed/work';
import type { WorkEvent, WorkEventKind, WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import type { IconName } from '@/kit/icons/glyphNames';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TagTone } from '@/kit/marks/Tag';
import type { Strings } from '@/strings/stringsFor';

import { fileSize } from '../workFiles';

/**
 * `satisfies` demands an entry for each status, so a new one fails to compile until it has a tone,
 * while the literal values stay known.
 */
export const STATUS_TONE = {
  requested: 'soft',
  quoted: 'accent',
  changes_requested: 'gold',
  paid: 'mint',
  in_progress: 'accent',
  proof_sent: 'gold',
  delivered: 'gold',
  accepted: 'mint',
  disputed: 'danger',
  resolved: 'soft',
  cancelled: 'soft',
  declined: 'soft',
} satisfies Record<WorkRequestStatus, TagTone>;

/**
 * Counts of full pieces, not indexes: OrderSteps takes 1 away to find the current step. A request
 * that was only just made already stands at 2, and one that was called off fills as many as a
 * finished one.
 */
const STEP = {
  requested: 2,
  quoted: 2,
  changes_requested: 2,
  paid: 4,
  in_progress: 4,
  proof_sent: 4,
  delivered: 5,
  accepted: 6,
  disputed: 5,
  resolved: 6,
  cancelled: 6,
  declined: 6,
} satisfies Record<WorkRequestStatus, number>;

/** How many pieces of the progress bar are full. */
export const stepOf = (
  request: Pick<WorkRequest, 'status' | 'disputedFrom' | 'deliveredAt'>,
): number | undefined => STEP[stageOf(request)];

/** The body of these is a code, and never shown. */
export const CODED_BODY: readonly WorkEvent['kind'][] = ['reminder', 'expired', 'address_changed'];

/** In the list of events, and in the thread that looks like a chat. */
export const EVENT_ICONS = {
  requested: ['send', 'send'],
  ordered: ['shopping-bag', 'bag'],
  quoted: ['file-text', 'receipt'],
  changes: ['edit-3', 'edit'],
  paid: ['shield', 'shield'],
  balance_paid: ['shield', 'shield'],
  started: ['play', 'zap'],
  proof_sent: ['image', 'image'],
  shipped: ['truck', 'truck'],
  delivered: ['package', 'box'],
  taken_back: ['rotate-ccw', 'refresh'],
  not_posted: ['rotate-ccw', 'refresh'],
  revision: ['rotate-ccw', 'refresh'],
  accepted: ['check-circle', 'check'],
  auto_accepted: ['check-circle', 'check'],
  balance_unpaid: ['alert-circle', 'alert'],
  disputed: ['alert-triangle', 'alert'],
  resolved: ['check', 'check'],
  cancelled: ['x-circle', 'x'],
  withdrawn: ['x-circle', 'x'],
  declined: ['x-circle', 'x'],
  rated: ['star', 'star'],
  reminder: ['bell', 'bell'],
  expired: ['x-circle', 'x'],
  address_changed: ['map-pin', 'mappin'],
  corrected: ['edit-3', 'edit'],
} satisfies Record<WorkEventKind, [IconName, KitIconName]>;

/**
 * The request's own title wins, then the name of its style, then the name kept beside it, and last
 * the word for its type.
 */
export const requestTitleOf = (
  { work }: Strings,
  {
    requestTitle,
    style,
    styleName,
    type,
  }: Pick<WorkRequest, 'requestTitle' | 'style' | 'styleName' | 'type'>,
) => requestTitle ?? style?.name ?? styleName ?? work.type[type];

/**
 * Empty for a missing amount and for 0 alike, so that callers can use the result as a condition.
 */
const moneyOf = ({ amountPaise }: Pick<WorkEvent, 'amountPaise'>) => (amountPaise ? rupees(amountPaise) : '');

/**
 * As much of a request as the wording depends on; callers without a request pass null.
 */
type Reader = Pick<WorkRequest, 'viewer' | 'requester' | 'delivery'>;

/**
 * The order of the cases matters. The creator is only told that a reminder went out; a member
 * reads about money if an amount is due, and otherwise about accepting. So 90000 paise with the
 * body "last" tells the member that ₹900 is still to be paid, and the creator that the requester
 * was reminded for the last time.
 */
export function reminderText(
  { work: { p21 } }: Strings,
  event: Pick<WorkEvent, 'amountPaise' | 'body'>,
  request: Reader | null,
) {
  const isLast = event.body === 'last';
  if (request?.viewer === 'creator') {
    // The first word of the name. Splitting gives at least one part, so the default is there for
    // the type.
    const [first = ''] = request.requester.name.split(' ');
    return isLast ? p21.remindSentLast(first) : p21.remindSent(first);
  }
  const money = moneyOf(event);
  if (money) return isLast ? p21.remindPayLast(money) : p21.remindPay(money);
  if (isLast) return p21.remindAcceptLast;
  return request?.delivery === 'parcel' ? p21.remindArrived : p21.remindAccept;
}

/** The line of an event; null for a message, and for a kind that this app does not know yet. */
export function eventText(strings: Strings, event: WorkEvent, request: Reader | null): string | null {
  const { ev, p21 } = strings.work;
  const name = event.authorName ?? '';
  const money = moneyOf(event);
  switch (event.kind) {
    case 'message':
      return null;
    case 'ordered':
      return ev.ordered(name, money);
    case 'quoted':
      // Without a version it is the first quote, the same rule by which RequestThread finds the
      // bubble.
      return ev.quoted(event.quoteVersion ?? 1, money);
    case 'changes':
      // Without an amount `money` is empty, and the filter drops it together with its separator.
      return [ev.changes(name), money && ev.counter(money)].filter(Boolean).join(' · ');
    case 'paid':
    case 'balance_paid':
      return ev[event.kind](money);
    case 'reminder':
      return reminderText(strings, event, request);
    case 'expired':
      return p21.expired;
    case 'address_changed':
      // `||` rather than `??`, because a missing author has already become an empty string above.
      return p21.addressChanged(name || request?.requester.name || '');
    default: {
      // The remaining kinds have either a fixed text or one that takes the name. The cast adds
      // undefined for a kind the types do not list, which then ends as null.
      const line = ev[event.kind] as string | ((name: string) => string) | undefined;
      return typeof line === 'function' ? line(name) : (line ?? null);
    }
  }
}

/**
 * Only `no_reply` is a code with wording of its own. Any other reason is returned as it is, and an
 * empty one as null.
 */
export function closeReasonText(
  { work: { p21 } }: Strings,
  { closeReason, viewer, type }: Pick<WorkRequest, 'closeReason' | 'viewer' | 'type'>,
) {
  // A brand's deal is not asked for here.
  if (closeReason === 'no_reply')
    return viewer === 'creator' || type === 'brand_deal' ? p21.expired : p21.noReplyMeaning;
  return closeReason || null;
}

interface FileFacts {
  note?: string | null;
  width?: number;
  height?: number;
  sizeBytes?: number;
}

/**
 * A note replaces the pixel size, even when it is empty. A file of 40 by 30 with 1,000,000 bytes
 * gives "40 × 30 · 1 MB"; one without any facts gives null, not an empty string.
 */
export function fileMeta({ work }: Strings, { note, width, height, sizeBytes }: FileFacts) {
  const first = note ?? (width && height ? work.p21.pixels(width, height) : null);
  return [first, fileSize(sizeBytes)].filter(Boolean).join(' · ') || null;
}
