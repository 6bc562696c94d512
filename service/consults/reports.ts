/*
 * Sells written reports, from the types on offer to the delivered text or file. An order waits for
 * its buyer's answers, is in progress once it is paid and they are there, and is then delivered; a
 * wish for a change puts it back in progress. Payment reaches it through the hooks in sold.report,
 * which find the order by the ref of the item sold. The start of the work sets the due time, and a
 * check every second refunds what was not delivered by then. Unpaid orders are stored too, so
 * reading goes through the paid ones.
 */
import type { NewReportType, ReportOrder, ReportType } from '@/contract/consults';
import type { AnswerOf } from '../frame/AnswerOf';
import { checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { demoId, nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten, type Words } from '../frame/words';
import { freeHeld } from '../money/freeHeld';
import { checkoutOf, makeOrder, orderRecord } from '../money/makeOrder';
import { refundOrder } from '../money/refundOrder';
import { type Sale, sold } from '../money/sold';
import { ordersOf, withDemoOrders } from '../money/storedOrders';
import { notify, whileWaiting } from '../people/notifications';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import { communityBy, mayManage, mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { hasPassed, later } from '../frame/indiaDays';
import { formFor } from '../intake/storedForms';
import { askerIn, consultTeam, pageOf, runsConsults } from './consultView';
import {
  reportOrdersOf,
  reportTypesOf,
  type StoredReportOrder,
  type StoredReportType,
} from './storedConsults';

const TYPES = '/v1/communities/{communityId}/report-types';
const ORDERS = '/v1/communities/{communityId}/report-orders';
const HOUR_MS = 3_600_000;

/** An order that was never paid is in no list. */
const paidOrdersOf = (community: StoredCommunity) => reportOrdersOf(community).filter(({ paidAt }) => paidAt);

function typeView(
  community: StoredCommunity,
  type: StoredReportType,
  me: Person,
): AnswerOf<StoredReportType, ReportType> {
  // Orders whose money went back do not count as sold. The number is added for the team only; a
  // member gets the type without it.
  const kept = paidOrdersOf(community).filter(
    ({ status }) => status !== 'cancelled' && status !== 'late_refunded',
  );
  return {
    ...type,
    intakeFormId: formFor(community, { ownerType: 'report_type', ownerId: type.id })?.id ?? null,
    ...(runsConsults(community, me.id) && {
      soldOrders: kept.filter(({ reportType }) => reportType.id === type.id).length,
    }),
  };
}

on(`GET ${TYPES}`, ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return {
    types: reportTypesOf(community)
      .filter(({ archivedAt }) => runsConsults(community, me.id) || !archivedAt)
      .map((type) => typeView(community, type, me)),
  };
});

/**
 * Holds only the fields that were sent, so that a PATCH can assign the result and leave the others
 * alone. Every check runs before the caller stores anything, so one bad field refuses the whole
 * change. An empty description becomes null.
 */
function checkType(sent: Partial<NewReportType>): Partial<StoredReportType> {
  const fields: Partial<StoredReportType> = {};
  if (sent.title !== undefined) fields.title = checkText(sent, 'title', { max: 120 });
  if (sent.description !== undefined)
    fields.description =
      sent.description === null ? null : checkText(sent, 'description', { min: 0, max: 1000 }) || null;
  if (sent.pricePaise !== undefined)
    fields.pricePaise = checkWhole(sent, 'pricePaise', { min: 100, max: 100_000_000 });
  if (sent.dueHours !== undefined) fields.dueHours = checkWhole(sent, 'dueHours', { min: 1, max: 2160 });
  if (sent.freeChanges !== undefined) fields.freeChanges = checkWhole(sent, 'freeChanges', { max: 20 });
  return fields;
}

/**
 * It is the creator who must be verified, also when somebody else of the team makes the call.
 */
const mustBeVerified = (world: World, community: StoredCommunity) => {
  if (!personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Verify yourself before you sell');
};

on(`POST ${TYPES}`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  mustBeVerified(world, community);
  // The three required fields get an empty text or 0 when they are not sent. Left undefined,
  // checkType would skip them and the type would be stored without them; a price of 0 is below its
  // least of 100 and is refused.
  const type = keep(reportTypesOf(community), {
    id: nextId(),
    description: null,
    freeChanges: 0,
    archivedAt: null,
    ...checkType({
      ...body,
      title: body.title ?? '',
      pricePaise: body.pricePaise ?? 0,
      dueHours: body.dueHours ?? 0,
    }),
  } as StoredReportType);
  return typeView(community, type, me);
});

on(`PATCH ${TYPES}/{typeId}`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  const type = reportTypesOf(community).find(({ id }) => id === path.typeId);
  if (!type) return refuse(404, 'report.not_found', 'This report does not exist');
  const change = checkType(body);
  // Bringing a type back puts it on sale again, so it needs what a new one needs. Other edits, and
  // archiving, do not.
  if (body.archived === false && type.archivedAt) mustBeVerified(world, community);
  // Archiving twice keeps the first time.
  if (body.archived !== undefined)
    change.archivedAt = body.archived ? (type.archivedAt ?? new Date().toISOString()) : null;
  Object.assign(type, change);
  return typeView(community, type, me);
});

/**
 * Counts against what was promised with the order, not against the type as it is now. With 2 free
 * changes promised and 1 asked for, 1 is left; it never goes below 0.
 */
const changesLeft = ({ promised, changes = [] }: StoredReportOrder) =>
  Math.max(0, promised.freeChanges - changes.length);

function orderView(
  world: World,
  community: StoredCommunity,
  stored: StoredReportOrder,
  me: Person,
): AnswerOf<StoredReportOrder, ReportOrder> {
  // The draft is taken out here and put back below only for the team, so a buyer cannot see a text
  // before it is delivered. Somebody of the team who bought the report does not get it either.
  const { personId, draft, promised: _promised, ...order } = stored;
  const isOff = order.status === 'cancelled' && !order.deliveredAt;
  return {
    ...order,
    // What was told for it is its buyer's alone again.
    ...(isOff && personId !== me.id && { intakeAnswerId: undefined }),
    ...(runsConsults(community, me.id) && personId !== me.id && { draft: draft ?? null }),
    isMine: personId === me.id,
    changesLeft: changesLeft(stored),
    member: askerIn(world, community, personId),
  };
}

const isDue = ({ status }: StoredReportOrder) => status === 'awaiting_details' || status === 'in_progress';

const ordersSeenBy = (community: StoredCommunity, readerId: string) =>
  paidOrdersOf(community).filter(
    ({ personId }) => personId === readerId || runsConsults(community, readerId),
  );

on(`GET ${ORDERS}`, ({ world, me, path, query }) => {
  const community = communityBy(world, path.communityId);
  const seen = ordersSeenBy(community, me.id);
  if (seen.length === 0) mySide(world, me, path.communityId);
  // The sort is stable, so orders that still need something come first, and within both groups the
  // reversed order stays. For a delivered a and a b in progress it gives 1 - 0 = 1, which puts b
  // in front.
  const dueFirst = seen.toReversed().toSorted((a, b) => Number(isDue(b)) - Number(isDue(a)));
  const { page, nextCursor } = pageOf(dueFirst, query);
  return { orders: page.map((order) => orderView(world, community, order, me)), nextCursor };
});

/** A report stays with its buyer, also after they have left. */
function orderBy(world: World, me: Person, path: { communityId: string; orderId: string }) {
  // Goes by who may see the order, not by membership. An order of somebody else gets the same 404
  // as one that does not exist.
  const community = communityBy(world, path.communityId);
  const order = ordersSeenBy(community, me.id).find(({ id }) => id === path.orderId);
  return order ? { community, order } : refuse(404, 'report.not_found', 'This is no longer there');
}

on(`GET ${ORDERS}/{orderId}`, ({ world, me, path }) => {
  const { community, order } = orderBy(world, me, path);
  return orderView(world, community, order, me);
});

const answersFor = (community: StoredCommunity, { reportType }: StoredReportOrder) =>
  formFor(community, { ownerType: 'report_type', ownerId: reportType.id })?.answers ?? [];

/** The buyer's own answer to this report's questions. */
function takeAnswer(community: StoredCommunity, me: Person, order: StoredReportOrder, answerId: string) {
  // The answer must belong to the form of this type of report and be written by the caller.
  // Otherwise it is refused and the order keeps the answer it had.
  const answers = answersFor(community, order);
  const answer = answers.find(({ id, personId }) => id === answerId && personId === me.id);
  if (!answer) return refuse(404, 'intake.answer_not_found', 'This answer does not exist');
  order.intakeAnswerId = answer.id;
}

/** The clock runs from the moment on which everything is there. */
function begin(community: StoredCommunity, order: StoredReportOrder) {
  // Looks the answer up by the id on the order, so takeAnswer has to come first. It is marked with
  // the report only once, and a later change leaves that mark as it was.
  const answer = answersFor(community, order).find(({ id }) => id === order.intakeAnswerId);
  // Who has not paid yet is not asked again; the next order has answers of its own.
  if (answer) answer.forItem ??= { kind: 'report', title: order.reportType.title, at: order.createdAt };
  // Each start sets a new due time, counted from now: with 48 hours promised, a change asked for
  // today is due in 48 hours, whatever was left of the first time.
  order.status = 'in_progress';
  order.dueAt = later(new Date().toISOString(), order.promised.dueHours * HOUR_MS);
}

/**
 * The ref ties the payment to this report order. The payment hooks and the refund of late reports
 * both find their counterpart by it.
 */
const itemOf = ({ id, title, pricePaise }: StoredReportType, order: StoredReportOrder) =>
  ({
    sold: 'report',
    kind: 'custom_service',
    productId: id,
    name: title,
    unitPricePaise: pricePaise,
    ref: order.id,
  }) as const;

on(`POST ${TYPES}/{typeId}/orders`, ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const type = reportTypesOf(community).find(({ id, archivedAt }) => id === path.typeId && !archivedAt);
  if (!type) return refuse(404, 'report.not_found', 'This report does not exist');
  // Copied onto the order, so that an edit of the type after the payment changes neither the time
  // nor the free changes of what was bought.
  const promised = { dueHours: type.dueHours, freeChanges: type.freeChanges };
  // Whoever did not pay yet goes on with the same order.
  const order =
    reportOrdersOf(community).find(
      (each) => !each.paidAt && each.personId === me.id && each.reportType.id === type.id,
    ) ??
    keep<StoredReportOrder>(reportOrdersOf(community), {
      id: nextId(),
      personId: me.id,
      status: 'awaiting_details',
      reportType: { id: type.id, title: type.title },
      promised,
      createdAt: new Date().toISOString(),
    });
  // An unpaid order that is taken up again gets the terms of today, as the item below gets the
  // price of today.
  order.promised = promised;
  if (body?.intakeAnswerId) takeAnswer(community, me, order, body.intakeAnswerId);
  const made = makeOrder(world, me, {
    communityId: community.id,
    items: [itemOf(type, order)],
  });
  // There is something to pay only while the order made is pending; otherwise the checkout is
  // null.
  const checkout = made.order.status === 'pending' ? checkoutOf(world, made.order) : null;
  return { order: orderView(world, community, order, me), checkout };
});

const orderOfSale = ({ community, item }: Sale) =>
  community ? reportOrdersOf(community).find(({ id }) => id === item.ref) : undefined;

sold.report = {
  check({ community, item }) {
    // A type may have been archived since the order was begun, so it is looked up again.
    const type = community && reportTypesOf(community).find(({ id }) => id === item.productId);
    if (!type || type.archivedAt) refuse(409, 'report.not_for_sale', 'This report is no longer sold');
  },
  paid(sale) {
    const order = orderOfSale(sale);
    if (!order || !sale.community) return;
    // From here on the order shows up in lists and lookups, which leave out those without this
    // time.
    order.paidAt = sale.order.paidAt ?? undefined;
    const asks = formFor(sale.community, { ownerType: 'report_type', ownerId: order.reportType.id });
    // With the answers given before paying, or with no form to fill in, the work starts at once.
    // Otherwise the order stays awaiting_details without a due time, until its buyer sends them.
    if (order.intakeAnswerId || !asks) begin(sale.community, order);
  },
  undone(sale) {
    const order = orderOfSale(sale);
    // A payment that failed can be tried again, for the same report.
    if (!order || !sale.order.paidAt) return;
    // A late report has its status before its refund is made, and keeps it here. So the reason why
    // the money went back is not lost, and the first refund time stays too.
    if (order.status !== 'late_refunded') order.status = 'cancelled';
    order.refundedAt ??= new Date().toISOString();
  },
  // The money is held until the first delivery. A later wish for a change does not hold it again,
  // because deliveredAt stays.
  heldFor: (sale) => (orderOfSale(sale)?.deliveredAt ? null : 'work_pending'),
  waitsSince: (sale) => [orderOfSale(sale)?.dueAt],
  pages: ({ order, item }) => ({
    buyer: `/community/${order.communityId}/consult/reports/${item.ref}`,
    seller: `/community/${order.communityId}/consult/reports/${item.ref}`,
  }),
};

on(`POST ${ORDERS}/{orderId}/details`, ({ world, me, path, body }) => {
  const { community, order } = orderBy(world, me, path);
  if (order.personId !== me.id) refuse(403, 'report.not_yours', 'Only its buyer can do this');
  if (order.status !== 'awaiting_details')
    refuse(409, 'report.has_details', 'Your answers are there already');
  // The answer is set first, since begin looks it up on the order to mark it. Orders found by
  // orderBy are paid, so the clock cannot start for one that is not.
  takeAnswer(community, me, order, checkText(body, 'intakeAnswerId'));
  begin(community, order);
  tellTeam(world, community, order, 'The answers for a report are there');
  return orderView(world, community, order, me);
});

/**
 * The notifications look at whether the order is in progress, so whoever changes its status does
 * that, through begin, before calling this.
 */
function tellTeam(world: World, community: StoredCommunity, order: StoredReportOrder, body: Words) {
  const { id, reportType, personId } = order;
  for (const each of consultTeam(community, personId))
    notify(world, each, {
      type: 'report.asked',
      title: asWritten(personBy(world, personId).displayName, reportType.title),
      body,
      communityId: community.id,
      link: `/community/${community.id}/consult/reports/${id}`,
      until: whileWaiting(() => order.status === 'in_progress'),
    });
}

/** My report, while its answers can still be corrected. */
export const reportBeingWritten = (community: StoredCommunity, me: Person, orderId: string) =>
  paidOrdersOf(community).find(
    ({ id, personId, status }) => id === orderId && personId === me.id && status === 'in_progress',
  );

/** By a wrong hour of birth, part of it may be written for nothing: a day is left for it. Else its buyer gets it when promised. */
export function writeAnew(world: World, community: StoredCommunity, order: StoredReportOrder) {
  // The least time left is a day, or the promised time if that is shorter. With 72 hours promised
  // and 5 left, the due time moves to 24 hours from now; with 30 left it stays. With 6 promised it
  // is at least 6 hours away.
  const soonest = later(new Date().toISOString(), Math.min(24, order.promised.dueHours) * HOUR_MS);
  // These are compared as texts, which works because both were written by later in the same form.
  if (!order.dueAt || order.dueAt < soonest) order.dueAt = soonest;
  tellTeam(world, community, order, { en: 'Changed what they told you', hi: 'आपको दिए जवाब बदले' });
}

on(`POST ${ORDERS}/{orderId}/changes`, ({ world, me, path, body }) => {
  const { community, order } = orderBy(world, me, path);
  if (order.personId !== me.id) refuse(403, 'report.not_yours', 'Only its buyer can do this');
  // While a change is being written the status is in_progress, so the next one can be asked for
  // only after a new delivery.
  if (order.status !== 'delivered') refuse(409, 'report.not_delivered', 'There is no report to change yet');
  if (changesLeft(order) === 0) refuse(409, 'report.no_changes', 'No changes are left');
  const note = checkText(body, 'note', { max: 2000 });
  // Each wish uses up one free change as soon as it is stored. With 1 promised, the second is
  // refused by the check above.
  order.changes = [...(order.changes ?? []), { note, createdAt: new Date().toISOString() }];
  begin(community, order);
  tellTeam(world, community, order, 'A buyer asks for a change');
  return orderView(world, community, order, me);
});

on(`POST ${ORDERS}/{orderId}/rate`, ({ world, me, path, body }) => {
  const { community, order } = orderBy(world, me, path);
  if (order.personId !== me.id) refuse(403, 'report.not_yours', 'Only its buyer can do this');
  // Goes by the delivery time and not by the status, so a rating can also be given while a change
  // is being written. Rating again replaces the earlier one.
  if (!order.deliveredAt) refuse(409, 'report.not_delivered', 'There is no report to change yet');
  const note = body.note === null ? null : checkText(body, 'note', { min: 0, max: 1000 }) || null;
  order.rating = { stars: checkWhole(body, 'stars', { min: 1, max: 5 }), note };
  return orderView(world, community, order, me);
});

/**
 * Asks for the right to manage consults, where orderBy lets a buyer in as well: drafts and
 * deliveries are for the team.
 */
function mineToWrite(world: World, me: Person, path: { communityId: string; orderId: string }) {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  const order = paidOrdersOf(community).find(({ id }) => id === path.orderId);
  return order ? { community, order } : refuse(404, 'report.not_found', 'This is no longer there');
}

on(`PUT ${ORDERS}/{orderId}/draft`, ({ world, me, path, body }) => {
  const { community, order } = mineToWrite(world, me, path);
  order.draft = body.answer === null ? null : checkText(body, 'answer', { min: 0, max: 20_000 });
  return orderView(world, community, order, me);
});

/** Counts a PDF's pages by their marks in the file. */
const pagesOf = (bytes: Uint8Array) =>
  Buffer.from(bytes)
    .toString('latin1')
    .match(/\/Type\s*\/Page(?!s)/g)?.length ?? 1;

/**
 * Gives the fields to put on the order, for either a written text or an uploaded file. With an
 * uploadId, text and topics that were sent along are not looked at.
 */
function deliveryOf(
  world: World,
  me: Person,
  sent: { feedback?: string; tags?: string[]; uploadId?: string },
) {
  if (sent.uploadId === undefined) {
    const { tags } = sent;
    if (tags !== undefined && (!Array.isArray(tags) || tags.length > 10))
      return refuseFields({ path: ['tags'], code: 'invalid_value' });
    const feedback = checkText(sent, 'feedback', { max: 20_000 });
    // An answer that is sent again without topics keeps those it had.
    return { feedback, ...(tags && { tags: tags.map((tag) => checkText({ tag }, 'tag', { max: 60 })) }) };
  }
  const file = assetBy(world, sent.uploadId);
  // A file that does not exist has no owner here, so it is refused in the same way as a file
  // uploaded by somebody else.
  if (file?.ownerId !== me.id) return refuse(404, 'asset.not_found', 'File not found');
  // A file with three marks for a page and one for the page tree, /Pages, counts as 3. Where no
  // mark can be read, as when they are compressed, it counts as 1.
  return { uploadId: file.id, pageCount: pagesOf(file.bytes()) };
}

// Late reports can still be sent: the money has gone back, the promise has not.
on(`POST ${ORDERS}/{orderId}/deliver`, ({ world, me, path, body }) => {
  const { community, order } = mineToWrite(world, me, path);
  // An order in progress, one already delivered and one refunded for being late all pass, so a
  // report can also be sent again.
  if (order.status === 'awaiting_details' || order.status === 'cancelled')
    refuse(409, 'report.not_due', 'This report is not to be written');
  // What was sent is checked before anything is assigned, so a refused delivery leaves the order
  // and its draft as they were.
  Object.assign(order, deliveryOf(world, me, body), {
    status: 'delivered',
    deliveredAt: new Date().toISOString(),
    draft: null,
  });
  // Has to come after deliveredAt is set, since that is what heldFor reads to let the money go.
  freeHeld(world, community.creatorId);
  notify(world, order.personId, {
    type: 'report.delivered',
    title: asWritten(community.name, order.reportType.title),
    body: 'Your report is ready',
    communityId: community.id,
    link: `/community/${community.id}/consult/reports/${order.id}`,
  });
  return orderView(world, community, order, me);
});

/** Nobody waits for nothing. What was delivered once is not late because of a wish for a change. */
everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of world.communities)
    for (const order of reportOrdersOf(community)) {
      // Orders that wait for answers are passed over: the time does not run against the team
      // before the answers are there.
      if (order.status !== 'in_progress' || order.deliveredAt || !hasPassed(order.dueAt)) continue;
      // The new status comes before the refund. It keeps the next second from taking the order up
      // again, and the undone hook from calling it cancelled.
      Object.assign(order, { status: 'late_refunded', refundedAt: now });
      // A report can have several payment orders when an earlier try was not paid, so the paid one
      // is looked for.
      const paid = ordersOf(world).find(
        ({ paidAt, items }) => paidAt && items.some(({ ref }) => ref === order.id),
      );
      // Money that has already gone back is not refunded a second time.
      if (paid && paid.status !== 'refunded')
        refundOrder(world, paid.id, {
          reason: 'Not delivered in time',
          by: personBy(world, community.creatorId),
          byItself: true,
        });
    }
});

// Whoever may see a report may open its file: its buyer, also after leaving, and the team. Only
// the file now on the order counts, so one that was replaced is no longer opened by this rule.
opensFiles.push((world, personId, { id }) =>
  world.communities.some((community) =>
    ordersSeenBy(community, personId).some(({ uploadId }) => uploadId === id),
  ),
);

// Builds the payment that belongs to each paid report order among the demo data, so that both
// sides agree. The id comes from that of the report order, which ties the two together.
withDemoOrders(({ communities }) =>
  communities.flatMap((community) =>
    paidOrdersOf(community).flatMap((order) => {
      // The price is not stored on the report order but read from its type, so without the type no
      // payment can be built.
      const type = reportTypesOf(community).find(({ id }) => id === order.reportType.id);
      if (!type) return [];
      const made = orderRecord(order.personId, { communityId: community.id, items: [itemOf(type, order)] });
      // Both endings mean that the whole sum went back, so the refunded amount is the total;
      // otherwise it is 0.
      const isBack = order.status === 'late_refunded' || order.status === 'cancelled';
      return [
        {
          ...made,
          id: demoId(`order of ${order.id}`),
          status: isBack ? 'refunded' : 'paid',
          createdAt: order.createdAt,
          paidAt: order.paidAt ?? null,
          paymentMethod: 'upi',
          refundedPaise: isBack ? made.totalPaise : 0,
        } as const,
      ];
    }),
  ),
);
