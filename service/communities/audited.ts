/*
 * Listens to the writes that the service has answered and turns those listed in a table into lines
 * of the community's log. The route of a write picks its entry, the entry gives the action and
 * says where the id of the target is found, and the answer and the body supply a name and a
 * reason. The finished line goes to `audit`, which stores it. A handler whose route is listed must
 * not call `audit` for the same action, or the log would tell it twice.
 */
import { type EndpointLine } from '../frame/on';
import { onWritten } from '../frame/written';
import { communityBy, isStaff } from '../world/access';
import { audit } from './audit';

/**
 * The second part names a path parameter, not an id. It is left out where the path has no id to
 * give, as when something is created; the id is then looked for in the answer. The word before the
 * dot also becomes the kind of the target.
 */
type Noted = [action: `${string}.${string}`, target?: string];

/**
 * The team's writes that leave a line in the log, by themselves and whoever writes their handler. What needs its own
 * words (decisions, appeals, the community's settings) calls `audit` where it happens.
 */
export const NOTED: Partial<Record<EndpointLine, Noted>> = {
  'POST /v1/communities/{communityId}/orders/{orderId}/refund': ['order.refunded', 'orderId'],
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/status': ['order.moved_on', 'orderId'],
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/take-back': ['order.changed', 'orderId'],
  'PUT /v1/communities/{communityId}/market/manage/orders/{orderId}/tracking': ['order.changed', 'orderId'],
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/return/decision': [
    'order.return_decided',
    'orderId',
  ],
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/return/received': [
    'order.return_received',
    'orderId',
  ],
  'POST /v1/communities/{communityId}/market/manage/products': ['product.created'],
  'PATCH /v1/communities/{communityId}/market/manage/products/{productId}': ['product.changed', 'productId'],
  'PUT /v1/communities/{communityId}/market/manage/products/{productId}/variants': [
    'product.changed',
    'productId',
  ],
  'PUT /v1/communities/{communityId}/products/{productId}/included-groups': ['product.changed', 'productId'],
  'POST /v1/communities/{communityId}/market/manage/coupons': ['discount.created'],
  'PATCH /v1/communities/{communityId}/market/manage/coupons/{couponId}': ['discount.changed', 'couponId'],
  'POST /v1/communities/{communityId}/events': ['event.created'],
  'PATCH /v1/communities/{communityId}/events/{eventId}': ['event.changed', 'eventId'],
  'POST /v1/communities/{communityId}/events/{eventId}/cancel': ['event.cancelled', 'eventId'],
  'POST /v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/refund': [
    'order.refunded',
    'ticketId',
  ],
  'POST /v1/communities/{communityId}/batch-fees/{feeId}/refund': ['payment.refunded', 'feeId'],
  'POST /v1/communities/{communityId}/inbox/threads/{threadId}/messages/{messageId}/refund': [
    'payment.refunded',
    'messageId',
  ],
  'POST /v1/communities/{communityId}/events/{eventId}/refund-requests/{requestId}/decide': [
    'refund.decided',
    'requestId',
  ],
  'POST /v1/communities/{communityId}/courses': ['course.created'],
  'PATCH /v1/communities/{communityId}/courses/{courseId}': ['course.changed', 'courseId'],
  'DELETE /v1/communities/{communityId}/courses/{courseId}/modules/{moduleId}': [
    'course.module_removed',
    'moduleId',
  ],
  'DELETE /v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}': [
    'course.lesson_removed',
    'lessonId',
  ],
  'PUT /v1/communities/{communityId}/courses/{courseId}/plans': ['course.plans_changed', 'courseId'],
  'POST /v1/communities/{communityId}/batches': ['batch.created'],
  'PATCH /v1/communities/{communityId}/batches/{batchId}': ['batch.changed', 'batchId'],
  'PATCH /v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}': ['batch.changed', 'batchId'],
  'POST /v1/communities/{communityId}/programs': ['program.created'],
  'PATCH /v1/communities/{communityId}/programs/{programId}': ['program.changed', 'programId'],
  'POST /v1/communities/{communityId}/test-series': ['series.price_set'],
  'POST /v1/communities/{communityId}/bookings/types': ['call.price_set'],
  'PATCH /v1/communities/{communityId}/bookings/types/{typeId}': ['call.price_changed', 'typeId'],
  'POST /v1/communities/{communityId}/report-types': ['report.price_set'],
  'PATCH /v1/communities/{communityId}/report-types/{typeId}': ['report.price_changed', 'typeId'],
  'POST /v1/communities/{communityId}/work-styles': ['style.price_set'],
  'PATCH /v1/communities/{communityId}/work-styles/{styleId}': ['style.price_changed', 'styleId'],
  'POST /v1/communities/{communityId}/work-requests/{requestId}/quote': ['quote.price_sent', 'requestId'],
  'PUT /v1/communities/{communityId}/referrals/program': ['discount.referral_changed'],
  'PUT /v1/communities/{communityId}/plans/{productId}/save-offer': [
    'discount.save_offer_changed',
    'productId',
  ],
  'POST /v1/communities/{communityId}/niche/paid-pending/{groupId}/enable': ['price.group_on', 'groupId'],
  'POST /v1/communities/{communityId}/tests': ['test.created'],
  'PATCH /v1/communities/{communityId}/tests/{testId}': ['test.changed', 'testId'],
  'PUT /v1/communities/{communityId}/tests/{testId}/questions/{questionId}': ['test.changed', 'testId'],
  'POST /v1/communities/{communityId}/tasks': ['task.created'],
  'PATCH /v1/communities/{communityId}/tasks/{taskId}': ['task.changed', 'taskId'],
  'DELETE /v1/communities/{communityId}/tasks/{taskId}': ['task.deleted', 'taskId'],
  'POST /v1/communities/{communityId}/groups': ['group.created'],
  'PATCH /v1/communities/{communityId}/groups/{groupId}': ['group.changed', 'groupId'],
  'DELETE /v1/communities/{communityId}/groups/{groupId}/members/{membershipId}': [
    'group_member.removed',
    'membershipId',
  ],
  'PUT /v1/communities/{communityId}/groups/{groupId}/members/{membershipId}': [
    'group_member.let_back',
    'membershipId',
  ],
  'POST /v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide': [
    'join_request.decided',
    'requestId',
  ],
  'POST /v1/communities/{communityId}/links': ['invite_link.created'],
  'PATCH /v1/communities/{communityId}/links/{linkId}': ['invite_link.turned_off', 'linkId'],
  'POST /v1/communities/{communityId}/bookings/{bookingId}/cancel': ['booking.cancelled', 'bookingId'],
  'PUT /v1/communities/{communityId}/bookings/setup': ['booking.setup_changed'],
  'PUT /v1/communities/{communityId}/protection': ['community.protection_changed'],
  'PUT /v1/communities/{communityId}/moderation/rules': ['moderation.rules_changed'],
  'POST /v1/communities/{communityId}/moderation/phrases': ['moderation.rules_changed'],
};

/** What people know a thing by. */
function nameOf(answer: unknown) {
  // The first field that is neither null nor undefined decides, in the order below: { title: null,
  // name: 'Algebra' } gives "Algebra". An answer of null counts as an empty record and gives null.
  const record = (answer ?? {}) as Record<string, unknown>;
  const name =
    record.title ?? record.name ?? record.displayName ?? record.label ?? record.code ?? record.number;
  // Only the chosen field is looked at: if it holds something other than text, the result is null,
  // even when a later field has text.
  return typeof name === 'string' ? name : null;
}

// Runs with the answer at hand, since a thing just created has its id and name there and nowhere
// in the request.
onWritten(({ world, me, line, path, body, answer }) => {
  // The line is the route with its placeholders, spelt as in the table; the real ids come apart
  // from it, in path. A write without an entry gives undefined here.
  const noted = NOTED[line as EndpointLine];
  // Without an entry no community is looked up, and the check below ends both cases: a write that
  // is not listed and a community that is not found.
  const community = noted && communityBy(world, path.communityId ?? '');
  // Members write through some of these lines, too, as when they cancel their own call.
  if (!community || !isStaff(community, me.id)) return;
  const [action, target] = noted;
  // For PATCH .../tests/{testId} this is path.testId; for POST .../tests it is the id in the
  // answer. If neither yields text, the line is still written, without a target.
  const id = target ? path[target] : (answer as { id?: unknown } | null)?.id;
  // Some writes carry no body, and a body may hold anything under this name, so just text is
  // passed on as the reason.
  const reason = (body as { reason?: unknown } | undefined)?.reason;
  // The kind follows the action and not the parameter: a ticket's refund is "order.refunded", so
  // its line has the kind "order" with the id of the ticket. No aboutId is given, so the log goes
  // on showing the name that the thing had at the time of the write.
  audit(community, {
    by: me,
    action,
    target: typeof id === 'string' ? { kind: action.split('.')[0]!, id } : undefined,
    subject: nameOf(answer),
    reason: typeof reason === 'string' ? reason : null,
  });
});
