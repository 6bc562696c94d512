/*
 * Takes in new work from a member, either described freely or ordered from a style. Both routes
 * take the same path: mySide gives the community, mustTake refuses if work can't be taken there,
 * asked checks the shared fields, and the finished record is pushed to the community's requests
 * and returned as the member's view. An order at a fixed price also carries its quote from the
 * start and goes straight on to payFor, while other requests go through tellWork.
 */
import type { NewWorkOrder, WorkStyle } from '@/contract/work';
import type { WorkQuote } from '@/contract/workRequests';
import { checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { inDays } from '../frame/indiaDays';
import { checkAddress } from '../market/checkout';
import { mustMayBuyIn } from '../money/stillPayable';
import { mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestView } from './requests';
import { requestsOf } from './storedRequests';
import { stylesOf, type StoredRequest } from './storedWork';
import { mustTakeWork, workMenuOf } from './storefront';
import { tellWork } from './tellWork';
import { sentFiles } from './workFiles';
import { eventRecord, requestRecord } from './workRecords';
import { payFor } from './workSales';

/** How long a fixed price waits for its payment. */
const PAY_WITHIN_DAYS = 3;

/**
 * The pattern alone would let month 13 through; Date.parse gives NaN for it, so it is refused as
 * well.
 */
export function checkDay(body: object, field: string): string {
  const day = checkText(body, field);
  return /^\d{4}-\d\d-\d\d$/.test(day) && !Number.isNaN(Date.parse(day))
    ? day
    : refuseFields({ path: [field], code: 'invalid_format', message: 'Expected a day' });
}

function mustTake(world: World, community: StoredCommunity, me: Person) {
  mustMayBuyIn(world, community, me);
  if (!workMenuOf(world, community).offered) refuse(409, 'work.not_offered', 'Nothing is made to order here');
  mustTakeWork(world, community);
}

/**
 * The type leaves out options and shippingAddress because the order route reads those itself. The
 * result said becomes the first event once the caller adds a kind, and record holds the fields of
 * the request.
 */
function asked(world: World, me: Person, body: Omit<NewWorkOrder, 'options' | 'shippingAddress'>) {
  const brief = checkText(body, 'brief');
  // A missing budget becomes null. The minimum of 1 rules out 0, so the truth test below skips the
  // comparison only when an end is missing. Equal ends pass.
  const paise = (field: 'budgetMinPaise' | 'budgetMaxPaise') =>
    body[field] === undefined ? null : checkWhole(body, field, { min: 1, max: 100_000_000 });
  const budgetMinPaise = paise('budgetMinPaise');
  const budgetMaxPaise = paise('budgetMaxPaise');
  if (budgetMinPaise && budgetMaxPaise && budgetMinPaise > budgetMaxPaise)
    refuse(422, 'work.budget', 'The lowest budget is above the highest');
  const files = sentFiles(world, me, body.fileIds);
  const neededBy = body.neededBy ? checkDay(body, 'neededBy') : null;
  // The request, its first event and a fixed-price quote share this one timestamp, so they agree.
  const createdAt = new Date().toISOString();
  const said = { authorKind: 'member', authorName: me.displayName, body: brief, files, createdAt } as const;
  const record = {
    id: nextId(),
    requesterId: me.id,
    brief,
    budgetMinPaise,
    budgetMaxPaise,
    neededBy,
    createdAt,
  };
  return { said, record };
}

on('POST /v1/communities/{communityId}/work-requests', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  mustTake(world, community, me);
  const { said, record } = asked(world, me, body);
  const request = requestRecord({
    ...record,
    requestTitle: body.title ? checkText(body, 'title', { max: 120 }) : null,
    events: [eventRecord({ ...said, kind: 'requested' })],
  });
  // Pushed only after the body has been checked, so a refused one leaves no request behind.
  requestsOf(community).push(request);
  tellWork(world, community, request, 'requested');
  return requestView(world, community, request, 'member');
});

/** At a fixed price, an option that was not touched stands on its first choice. Who asks may want something else. */
function pickedOf({ priceMode, options }: WorkStyle, picks: NewWorkOrder['options'] = {}) {
  const gone = () => refuse(422, 'work.pick', 'This choice no longer exists');
  // The loop below walks the style's options and would silently skip an id the style lacks, so
  // such ids are refused here first.
  if (Object.keys(picks).some((id) => !options.some((option) => option.id === id))) gone();
  return options.flatMap(({ id, name, choices }) => {
    // With slice, an option that has no choices adds nothing instead of failing.
    if (picks[id] === undefined)
      return priceMode === 'fixed' ? choices.slice(0, 1).map((choice) => ({ name, choice })) : [];
    const choice = choices.find((each) => each.id === picks[id]);
    return choice ? [{ name, choice }] : gone();
  });
}

on('POST /v1/communities/{communityId}/work-styles/{styleId}/order', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const style = stylesOf(community).find(({ id }) => id === path.styleId);
  // A missing, inactive or hidden style gets the same answer.
  if (!style?.active || style.hidden)
    return refuse(409, 'work.style_paused', 'This is not offered at the moment');
  mustTake(world, community, me);
  const picked = pickedOf(style, body.options);
  const { said, record } = asked(world, me, body);
  const { delivery, revisions, readyDays } = style;
  const shippingAddress = delivery === 'parcel' ? checkAddress(body.shippingAddress, false) : null;
  // Choices add to the style's own price: 74,900 paise with additions of 5,000 and 0 makes 79,900.
  const pricePaise = picked.reduce((sum, { choice }) => sum + choice.addPaise, style.pricePaise);
  const includes = picked.map(({ name, choice }) => `${name}: ${choice.label}`).join('\n') || null;
  const isFixed = style.priceMode === 'fixed';
  const quote: WorkQuote = {
    id: nextId(),
    version: 1,
    pricePaise,
    depositPaise: null,
    state: 'open',
    revisions,
    deliverBy: inDays(readyDays),
    expiresInDays: PAY_WITHIN_DAYS,
    delivery,
    includes,
    note: null,
    createdAt: record.createdAt,
  };
  // A fixed price needs no answer from the creator, so the request starts as quoted and holds the
  // quote built above; otherwise that quote is dropped. The event's body replaces the one from
  // said, with the choices below the brief.
  const request: StoredRequest = requestRecord({
    ...record,
    status: isFixed ? 'quoted' : 'requested',
    style: { id: style.id, name: style.name },
    delivery,
    shippingAddress,
    quotes: isFixed ? [quote] : [],
    payFirst: isFixed,
    events: [
      eventRecord({
        ...said,
        kind: isFixed ? 'ordered' : 'requested',
        amountPaise: isFixed ? pricePaise : null,
        body: [said.body, includes].filter(Boolean).join('\n\n'),
      }),
    ],
  });
  requestsOf(community).push(request);
  // A fixed price tells the creator when it is paid.
  if (!isFixed) tellWork(world, community, request, 'requested');
  // Called before requestView, so the view is built once payFor has had the request.
  const payment = isFixed ? payFor(world, me, community, request, 'quote') : undefined;
  return { request: requestView(world, community, request, 'member'), payment };
});
