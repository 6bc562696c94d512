/*
 * Takes enquiries that brands send to a creator and lets the creator list, answer and decline
 * them. Sending is open to strangers; a sender who is signed in and a member also gets a chat
 * thread with the brief in it. sendersOf links an enquiry to that member, and chatOf uses the link
 * later to find the thread for a reply or a decline. madeOf remembers enquiries by request key and
 * holds the same objects as the creator's list, so a repeated form updates the entry the creator
 * sees.
 */
import type { BrandEnquiry } from '@/contract/brands';
import { publishInboxRow, threadBy, threadsOf, threadWith } from '../direct/dmThreads';
import { checkGstin } from '../frame/checkGstin';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { communityBy, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import { newDmMessage } from '../world/StoredThread';
import type { World } from '../world/World';
import { enquiriesOf } from './enquiries';

const STAGES = ['new', 'negotiating', 'live', 'done', 'declined'] as const;
const E_MAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** Which member a creator's enquiry came from, where it came from one. */
const sendersOf = keptFor((_creator: Person) => new Map<string, { communityId: string; memberId: string }>());

/** What was made of each form that a brand sent. */
const madeOf = keptFor((_world: World) => new Map<string, BrandEnquiry>());

const enquiryBy = (me: Person, enquiryId: string) =>
  enquiriesOf(me).find(({ id }) => id === enquiryId) ??
  refuse(404, 'brand.enquiry_not_found', 'This enquiry does not exist');

/** The chat with the brand. Of several enquiries of one member it carries the one that was opened last. */
function chatOf(world: World, me: Person, enquiryId: string) {
  // Looking up the chat writes, too: the member's thread now points at this enquiry in place of
  // the one before.
  const sender = sendersOf(me).get(enquiryId);
  if (sender) {
    const community = communityBy(world, sender.communityId);
    const thread = threadWith(community, sender.memberId);
    thread.enquiryId = enquiryId;
    return { community, thread };
  }
  // Enquiries without a recorded sender can still be found by the thread that carries them; null
  // means a brand without a chat.
  for (const community of world.communities.filter(({ creatorId }) => creatorId === me.id)) {
    const thread = threadsOf(community).find((each) => each.enquiryId === enquiryId);
    if (thread) return { community, thread };
  }
  return null;
}

on('GET /v1/me/brand-enquiries', ({ me }) => enquiriesOf(me));

on('POST /v1/me/brand-enquiries/{enquiryId}/reply', ({ world, me, path }) => {
  const chat =
    chatOf(world, me, enquiryBy(me, path.enquiryId).id) ??
    refuse(404, 'brand.enquiry_not_found', 'This enquiry has no chat');
  return { communityId: chat.community.id, threadId: chat.thread.id };
});

const DECLINED = {
  en: 'Thank you for writing. This is not the right fit for now.',
  hi: 'लिखने के लिए शुक्रिया। अभी यह हमारे लिए सही नहीं बैठता।',
};

/** Brands without a chat get an e-mail, which the local platform does not send. */
function tellOfDecline(world: World, me: Person, { id, declineReason }: BrandEnquiry) {
  const chat = chatOf(world, me, id);
  if (!chat) return;
  const { community } = chat;
  const thread = threadBy(community, chat.thread.id);
  // The creator's own reason goes out as written; without one the stock text comes in the member's
  // language, not the creator's.
  const message = newDmMessage(thread, {
    kind: 'brand',
    senderAccountId: me.id,
    body: declineReason ?? DECLINED[personBy(world, thread.memberId).locale],
  });
  thread.messages.push(message);
  thread.creatorReadUpTo = message.createdAt;
  world.publish(`dm:${thread.id}`, { type: 'dm.message', message });
  publishInboxRow(world, community, thread);
}

on('PATCH /v1/me/brand-enquiries/{enquiryId}', ({ world, me, path, body }) => {
  const enquiry = enquiryBy(me, path.enquiryId);
  // Changes are gathered first, so a field that is refused further down leaves the enquiry
  // untouched. A field that is missing stays as it is; null or empty notes are stored as null.
  const change: Partial<BrandEnquiry> = {};
  if (body.status !== undefined) change.status = checkOneOf(body, 'status', STAGES);
  if (body.notes !== undefined)
    change.notes = body.notes === null ? null : checkText(body, 'notes', { min: 0, max: 3000 }) || null;
  if (body.declineReason !== undefined)
    change.declineReason = body.declineReason && checkText(body, 'declineReason', { max: 300 });
  Object.assign(enquiry, change);
  // Looks at the status after the change: tellBrand alone, on an enquiry that is already declined,
  // sends the message again.
  if (body.tellBrand && enquiry.status === 'declined') tellOfDecline(world, me, enquiry);
  return enquiry;
});

onOpen('POST /v1/public/communities/{communityId}/enquiries', ({ world, me, path, body }) => {
  const community = communityBy(world, path.communityId);
  const creator = personBy(world, community.creatorId);
  if (community.communityStatus !== 'active')
    refuse(403, 'community.suspended', 'This community is suspended');
  const requestKey = checkText(body, 'requestKey', { max: 100 });
  const contactEmail = checkText(body, 'contactEmail', { max: 200 });
  if (!E_MAIL.test(contactEmail)) refuse(422, 'brand.email', 'This is not an e-mail address');
  // All fields are checked before the key is looked up, so a bad repeat cannot spoil a good
  // enquiry. A null budget is kept as null; any other has to be a whole number from 1.
  const written = {
    brandName: checkText(body, 'brandName', { max: 120 }),
    ...(body.contactName && { contactName: checkText(body, 'contactName', { max: 120 }) }),
    contactEmail,
    brief: checkText(body, 'brief', { max: 3000 }),
    budgetPaise: body.budgetPaise === null ? null : checkWhole(body, 'budgetPaise', { min: 1 }),
    ...(body.gstin && { gstin: checkGstin(body, 'brand.gstin') }),
  };
  // Its answer was lost: the brand sent it again, maybe with better words.
  const made = madeOf(world).get(requestKey);
  if (made) {
    // The id, status and notes stay, and no second chat message or notification goes out. An
    // optional field that the repeat leaves out keeps its old value.
    Object.assign(made, written);
    return { id: made.id };
  }

  // Strangers have no me, and creators who write to themselves get no chat.
  const isMember = me !== null && me.id !== creator.id && membershipOf(community, me.id) !== undefined;
  const enquiry: BrandEnquiry = {
    id: nextId(),
    ...written,
    replyCc: null,
    status: 'new',
    notes: null,
    declineReason: null,
    canDm: isMember,
  };
  enquiriesOf(creator).unshift(enquiry);
  madeOf(world).set(requestKey, enquiry);

  if (isMember) {
    // Without this link chatOf would lose the thread as soon as the member's next enquiry takes
    // over its enquiryId.
    sendersOf(creator).set(enquiry.id, { communityId: community.id, memberId: me.id });
    const thread = threadWith(community, me.id);
    thread.enquiryId = enquiry.id;
    const message = newDmMessage(thread, { kind: 'brand', body: enquiry.brief });
    thread.messages.push(message);
    world.publish(`dm:${thread.id}`, { type: 'dm.message', message });
    publishInboxRow(world, community, thread);
  }
  notify(world, creator.id, {
    type: 'brand.enquiry',
    title: { en: `${enquiry.brandName} wants to work with you`, hi: `${enquiry.brandName} से काम का ऑफ़र आया` },
    body: asWritten(enquiry.brief),
    communityId: community.id,
    link: `/growth/brand-deals?open=${enquiry.id}`,
  });
  return { id: enquiry.id };
});
