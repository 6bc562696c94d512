/*
 * Turns short tables keyed by a community's handle into full offers, chat sessions, report types
 * and orders. The functions wrapped in keptFor do this once for a community and hold the result,
 * so other code can change a session in place and find it changed later. Prices flow one way:
 * consultOfferOf gives the rate and the free seconds, consultSessionsOf works out the bill and
 * stores both with the session, and heldChatsOf and chatRatingsOf narrow that list down. Orders
 * copy what they need from the race plan in the same manner.
 */
import type {
  ConsultMessage,
  ConsultSession,
  ConsultSettings,
  ReportOrder,
  ReportType,
} from '@/contract/consults';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { moment } from '../world/clock';
import { paper } from '../world/demoFiles';
import { type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import { later } from '../frame/indiaDays';
import { demoAnswerId } from '../intake/demoForms';

/**
 * Each session stores this as its own paisePerCredit, and its earnings follow from it: 125 credits
 * make 12,500 paise, of which nine tenths, 11,250, are earned.
 */
export const PAISE_PER_CREDIT = 100;

export type ConsultOffer = Pick<
  ConsultSettings,
  | 'enabled'
  | 'onlineNow'
  | 'chatRateCredits'
  | 'freeSeconds'
  | 'minMinutes'
  | 'autoOfflineMinutes'
  | 'headline'
> & {
  /** The call that is offered beside the chat. */
  bookingTypeId: string | null;
  /** Since when they are "available" without a chat. */
  onlineSince?: number | null;
  /** When the switch was last set to it. */
  switchedOnAt?: number;
};

/**
 * The member is held by id alone, and each message by the id of its writer. Whether a message is
 * "from me" depends on who reads it, so fromMe has no place here.
 */
export type StoredSession = Omit<ConsultSession, 'creator' | 'member'> & {
  personId: string;
  /** Who of the team has begun it. */
  pickedUpBy?: string;
  /**
   * While it is missing, hasCome and hasFallenThrough compare with NaN, and both answer false.
   */
  pickedUpAt?: string;
  messages: (Omit<ConsultMessage, 'fromMe' | 'clientKey'> & { byId: string })[];
};

/** It waits to be picked up, or runs. */
export const isLive = ({ status }: Pick<ConsultSession, 'status'>) =>
  status === 'requested' || status === 'active';

/** Its member thought better of it before it began: what they told and sent for it is theirs alone again. */
export const isTakenBack = ({ status, endReason }: Pick<ConsultSession, 'status' | 'endReason'>) =>
  status === 'cancelled' && endReason === 'member';

/** Who of the team is in a chat: who has spoken last, or else has picked it up. */
export const adviserIn = ({ messages, personId: memberId, pickedUpBy }: StoredSession) =>
  messages.findLast(({ byId }) => byId !== memberId)?.byId ?? pickedUpBy;

export type StoredReportType = Omit<ReportType, 'intakeFormId' | 'soldOrders'>;

/**
 * Leaves out isMine, which depends on the reader, and holds the buyer by id.
 */
export type StoredReportOrder = Omit<ReportOrder, 'member' | 'isMine'> & {
  personId: string;
  /** What the buyer pays for, whatever its type becomes later. */
  promised: Pick<ReportType, 'dueHours' | 'freeChanges'>;
};

/**
 * A handle that is missing here keeps the defaults of consultOfferOf, with consults switched off.
 */
const OFFERS: Record<string, Partial<ConsultOffer>> = {
  riverside: {
    enabled: true,
    chatRateCredits: 10,
    headline: 'Pace, pain or plans: ask me.',
    bookingTypeId: demoId('session riverside form'),
  },
  ledger: {
    enabled: true,
    onlineNow: true,
    chatRateCredits: 25,
    freeSeconds: 60,
    minMinutes: 2,
    headline: 'One money question, answered now.',
    bookingTypeId: demoId('session ledger one-page'),
  },
  taara: {
    enabled: true,
    onlineNow: true,
    chatRateCredits: 15,
    freeSeconds: 180,
    headline: 'Vedic charts, read slowly and in plain words.',
  },
};

/**
 * The handle's own entry is spread last and wins over the defaults. Riverside names a rate of 10
 * but no free seconds, so it keeps 0 of them, and a minimum of 1 minute.
 */
export const consultOfferOf = keptFor(({ handle }: StoredCommunity): ConsultOffer => ({
  enabled: false,
  onlineNow: false,
  chatRateCredits: 0,
  freeSeconds: 0,
  minMinutes: 1,
  autoOfflineMinutes: 120,
  headline: null,
  bookingTypeId: null,
  ...OFFERS[handle],
}));

/** Without minutes the chat never ran: it waits, or its request was taken back. */
const SESSIONS: Record<
  string,
  [who: CastName, at: string, minutes: number | 'requested' | 'cancelled', stars?: number][]
> = {
  riverside: [
    ['rohit', '15d 18:00', 9, 5],
    ['neha', '6d 19:30', 14, 4],
  ],
  ledger: [
    ['harpreet', '11d 20:00', 18, 5],
    ['arjun', '7d 21:10', 6],
    ['dev', '2d 13:00', 'cancelled'],
    ['divya', '0m', 'requested'],
  ],
  taara: [
    ['meera', '20d 19:00', 12, 5],
    ['shabnam', '9d 21:30', 22, 4],
    ['rohit', '0m', 'requested'],
  ],
};

/** Whose answers came along. */
const ASKED: Record<string, CastName[]> = { taara: ['shabnam', 'rohit'] };

/**
 * The lines fall 70, 140 and 210 seconds after the request. The chat starts after 60, so the first
 * comes ten seconds into it, and the last still fits into the shortest chat of the table, 6
 * minutes. The creator's line is what lets heldChatsOf count the chat.
 */
const talkOf = (community: StoredCommunity, memberId: string, from: string): StoredSession['messages'] =>
  [
    [memberId, 'Thank you for taking the time. May I ask straight away?'],
    [community.creatorId, 'Please do. I have your question in front of me.'],
    [memberId, 'That helps a lot already.'],
  ].map(([byId = '', body = ''], at) => ({
    id: demoId(`said ${memberId} ${from} ${at}`),
    byId,
    body,
    photoIds: [],
    createdAt: later(from, (at + 1) * 70_000),
  }));

/** Oldest first. */
export const consultSessionsOf = keptFor((community: StoredCommunity) =>
  (SESSIONS[community.handle] ?? []).map(([who, at, told, stars]): StoredSession => {
    const { chatRateCredits, freeSeconds, minMinutes } = consultOfferOf(community);
    const createdAt = moment(at);
    // A chat that waits or was taken back counts as 0 minutes, which also leaves it without a
    // start and without a bill.
    const minutes = typeof told === 'number' ? told : 0;
    // The extra minute is the wait before the start: 18 minutes of chat end 19 minutes after the
    // request. A request that was taken back ends after that one minute.
    const endedAt = told === 'requested' ? null : later(createdAt, (minutes + 1) * 60_000);
    // Free time goes off first, and a part of a minute counts as a whole one. In ledger, 6 minutes
    // less 60 free seconds are 5, or 125 credits at 25 each. A waiting chat would come to -1
    // there, hence the floor of 0.
    const billedMinutes = Math.max(0, Math.ceil(minutes - freeSeconds / 60));
    const billedCredits = billedMinutes * chatRateCredits;
    return {
      id: demoId(`consult ${community.handle} ${who}`),
      personId: personId(who),
      status: typeof told === 'number' ? 'ended' : told,
      createdAt,
      startedAt: minutes ? later(createdAt, 60_000) : null,
      endedAt,
      endReason: endedAt && 'member',
      rating: stars && endedAt ? { stars, note: null, at: endedAt, showName: false } : null,
      intakeAnswerId: ASKED[community.handle]?.includes(who)
        ? demoAnswerId(`community ${community.handle}`, who)
        : null,
      creditsPerMinute: chatRateCredits,
      freeSeconds,
      minMinutes,
      billedMinutes,
      billedCredits,
      refundedCredits: 0,
      paisePerCredit: PAISE_PER_CREDIT,
      earnedPaise: Math.round(billedCredits * PAISE_PER_CREDIT * 0.9),
      messages: minutes
        ? talkOf(community, personId(who), createdAt)
        : told === 'requested'
          ? [
              {
                id: demoId(`said ${community.handle} ${who}`),
                byId: personId(who),
                body: 'Do you have a minute before tonight?',
                photoIds: [],
                createdAt,
              },
            ]
          : [],
    };
  }),
);

/** What counts in public: chats to which both came, and in which the team has said something. */
export const heldChatsOf = (community: StoredCommunity) =>
  consultSessionsOf(community).filter(
    ({ status, startedAt, personId: memberId, messages }) =>
      status === 'ended' && startedAt && messages.some(({ byId }) => byId !== memberId),
  );

/** Each member speaks once, with their newest rating. */
export function chatRatingsOf(community: StoredCommunity) {
  const byMember = new Map<string, StoredSession & { rating: NonNullable<StoredSession['rating']> }>();
  for (const session of heldChatsOf(community)) {
    const { rating, personId: memberId } = session;
    const other = byMember.get(memberId);
    // Times are compared as text, which holds while all are ISO strings in UTC. Of two equal times
    // the later session in the list wins. A newer chat without a rating leaves the older rating in
    // place.
    if (rating && !(other && other.rating.at > rating.at)) byMember.set(memberId, { ...session, rating });
  }
  // A Map keeps the place of a key that is set again, so members stand in the order of their first
  // rated chat, not of their newest.
  return [...byMember.values()];
}

/**
 * The same seed names the type, its orders and the answers to its form, so the three find each
 * other only while it is the same everywhere.
 */
const RACE_PLAN = 'report riverside race-plan';

const racePlan: StoredReportType = {
  id: demoId(RACE_PLAN),
  title: 'A plan for your race',
  description: 'Week by week until race day, written for you.',
  pricePaise: 59900,
  dueHours: 72,
  freeChanges: 1,
  archivedAt: null,
};

/**
 * The race plan is spread into a new object, so a change to the community's type does not reach
 * the constant from which racePlanOrder reads.
 */
export const reportTypesOf = keptFor(({ handle }: StoredCommunity): StoredReportType[] =>
  handle === 'riverside'
    ? [
        { ...racePlan },
        {
          id: demoId('report riverside shoes'),
          title: 'Which shoes for me?',
          description: null,
          pricePaise: 19900,
          dueHours: 48,
          freeChanges: 0,
          archivedAt: moment('30d'),
        },
      ]
    : [],
);

/**
 * What the caller passes is spread last and wins over the values worked out here. The hours and
 * free changes are copied into the order, so a later change of the type leaves the promise as it
 * was.
 */
function racePlanOrder(
  who: CastName,
  at: string,
  rest: Pick<ReportOrder, 'status'> & Partial<ReportOrder>,
): StoredReportOrder {
  const paidAt = moment(at);
  const { id, title, dueHours, freeChanges } = racePlan;
  // The 72 hours run from the payment, but there is no due time while the buyer's details are
  // awaited.
  const dueAt = rest.status === 'awaiting_details' ? undefined : later(paidAt, dueHours * 3_600_000);
  return {
    id: demoId(`${RACE_PLAN} ${who}`),
    personId: personId(who),
    reportType: { id, title },
    promised: { dueHours, freeChanges },
    createdAt: paidAt,
    paidAt,
    dueAt,
    ...rest,
  };
}

/** Oldest first. */
export const reportOrdersOf = keptFor(({ handle }: StoredCommunity): StoredReportOrder[] =>
  handle === 'riverside'
    ? [
        racePlanOrder('dev', '25d 09:00', { status: 'late_refunded', refundedAt: moment('22d 09:00') }),
        racePlanOrder('arjun', '12d 08:05', {
          status: 'delivered',
          deliveredAt: moment('10d 17:00'),
          intakeAnswerId: demoAnswerId(RACE_PLAN, 'arjun'),
          uploadId: paper('Race plan for Arjun.pdf').assetId,
          pageCount: 1,
        }),
        racePlanOrder('neha', '20h', {
          status: 'in_progress',
          intakeAnswerId: demoAnswerId(RACE_PLAN, 'neha'),
        }),
        racePlanOrder('rohit', '5h', { status: 'awaiting_details' }),
      ]
    : [],
);
