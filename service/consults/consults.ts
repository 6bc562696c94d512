import { CHAT_LENGTHS } from '@/contract/agreed/waits';
import type { ConsultSettings, ConsultSettingsChange } from '@/contract/consults';
import type { AnswerOf } from '../frame/AnswerOf';
import { callSetupOf } from '../calls/storedCalls';
import { audit } from '../communities/audit';
import { checkText } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { offersOf } from '../creators/offers';
import { notify } from '../people/notifications';
import { communityBy, mayManage, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { paidMinutes } from './billing';
import { consultTeam, creatorOf, pageOf, runsConsults, sessionView } from './consultView';
import {
  chatRatingsOf,
  consultOfferOf,
  type ConsultOffer,
  consultSessionsOf,
  heldChatsOf,
  isLive,
  PAISE_PER_CREDIT,
} from './storedConsults';

/*
 * A paid chat:
 *
 * The clock runs while both look at the chat. It starts once both are there. If they don't meet within five minutes, it
 * did not take place, and costs nothing. Whoever is back within five minutes had not left, so that time counts, and so
 * does an answer that is written meanwhile. For whoever buys more credits, the clock has stood since theirs were used up.
 * The chat ends when one of them ends it or has left, or when the credits are used up while the member is there.
 *
 * It costs what its member has read, also when the price rises while they wait, or buy credits for it.
 *
 * What is told before it is for that chat alone: the next one may be about something or somebody else. Whoever takes their
 * request back takes that along. What was written in a chat can be deleted by whoever did, but by the team only until an
 * hour after it: its member has paid for that.
 *
 * Where the team has left, its member pays for the minutes that they had, not for the least length. So does who ends a
 * chat after a minute alone in it. Nobody of the team is in two at once.
 * While all who pick up are in one, or in a booked call, nobody buys credits for another, and who has asked for one keeps
 * their place.
 *
 * The team is offline once it has let somebody wait in vain, or has been in no chat for as long as it has set, and hears of
 * it.
 */

const MINUTES_FOR_EACH = 5;

function settingsView(
  world: World,
  community: StoredCommunity,
  me: Person,
): AnswerOf<ConsultOffer, ConsultSettings> {
  const { bookingTypeId, onlineSince: _since, switchedOnAt: _at, ...offer } = consultOfferOf(community);
  const sessions = consultSessionsOf(community);
  const live = sessions.filter(isLive);
  const stars = chatRatingsOf(community).map(({ rating }) => rating.stars);
  const chatRatePaise = offer.chatRateCredits * PAISE_PER_CREDIT;
  const call = offersOf(community).bookingTypes.find(({ id }) => id === bookingTypeId);
  return {
    ...offer,
    communityId: community.id,
    chatRatePaise,
    paisePerCredit: PAISE_PER_CREDIT,
    lengths: CHAT_LENGTHS.map((minutes) => ({
      minutes,
      pricePaise: paidMinutes(offer, minutes * 60) * chatRatePaise,
    })),
    creator: creatorOf(world, community),
    stats: {
      rating:
        stars.length > 0
          ? Math.round((stars.reduce((sum, each) => sum + each) / stars.length) * 10) / 10
          : null,
      consults: heldChatsOf(community).length,
      waitMinutes: live.length * MINUTES_FOR_EACH,
      waiting: live.filter(({ status }) => status === 'requested').length,
    },
    myLiveSessionId: live.find(({ personId }) => personId === me.id)?.id ?? null,
    call: call
      ? { bookingTypeId: call.id, durationMinutes: call.durationMinutes, pricePaise: call.pricePaise }
      : null,
  };
}

on('GET /v1/communities/{communityId}/consult/settings', ({ world, me, path }) =>
  settingsView(world, mySide(world, me, path.communityId), me),
);

const wrong = (field: keyof ConsultSettingsChange): never =>
  refuseFields({ path: [field], code: 'invalid_value' });

function within(
  sent: ConsultSettingsChange,
  field: 'freeSeconds' | 'minMinutes' | 'autoOfflineMinutes',
  [least, most]: [number, number],
) {
  const value = sent[field];
  return typeof value === 'number' && value >= least && value <= most ? Math.round(value) : wrong(field);
}

/** Whole credits only: ₹12.50 a minute costs 13. */
const creditsOf = (paise: number | undefined) =>
  typeof paise === 'number' && paise > 0 && paise <= 1_000_000
    ? Math.max(1, Math.round(paise / PAISE_PER_CREDIT))
    : wrong('chatRatePaise');

function changeOf(community: StoredCommunity, sent: ConsultSettingsChange): Partial<ConsultOffer> {
  const { headline, callBookingTypeId, onlineNow } = sent;
  const types = callSetupOf(community).types;
  return {
    ...(sent.chatRatePaise !== undefined && {
      chatRateCredits: creditsOf(sent.chatRatePaise),
      // The first rate opens the chats.
      enabled: true,
    }),
    ...(sent.freeSeconds !== undefined && { freeSeconds: within(sent, 'freeSeconds', [0, 600]) }),
    ...(sent.minMinutes !== undefined && { minMinutes: within(sent, 'minMinutes', [1, 60]) }),
    ...(sent.autoOfflineMinutes !== undefined && {
      autoOfflineMinutes: within(sent, 'autoOfflineMinutes', [5, 720]),
    }),
    ...(headline !== undefined && {
      headline: headline === null ? null : checkText(sent, 'headline', { min: 0, max: 160 }) || null,
    }),
    ...(callBookingTypeId !== undefined && {
      bookingTypeId:
        callBookingTypeId === null || types.some(({ id }) => id === callBookingTypeId)
          ? callBookingTypeId
          : wrong('callBookingTypeId'),
    }),
    ...(onlineNow !== undefined && {
      onlineNow: onlineNow === true,
      onlineSince: onlineNow === true ? Date.now() : null,
      ...(onlineNow === true && { switchedOnAt: Date.now() }),
    }),
  };
}

on('PUT /v1/communities/{communityId}/consult/settings', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  const change = changeOf(community, body ?? {});
  const offer = consultOfferOf(community);
  if (change.onlineNow && !(offer.enabled || change.enabled))
    refuse(409, 'consult.no_rate', 'Set a price for a minute first');
  Object.assign(offer, change);
  const fields = Object.keys(body ?? {}).filter((field) => field !== 'onlineNow');
  if (fields.length)
    audit(community, {
      by: me,
      action: fields.includes('chatRatePaise') ? 'price.changed' : 'consult.setup_changed',
      subject: 'Consults',
      metadata: { fields },
    });
  return settingsView(world, community, me);
});

everySecond((world) => {
  for (const community of world.communities) {
    const offer = consultOfferOf(community);
    if (!offer.onlineSince) continue;
    // Who is in a chat has not forgotten that they are online.
    if (consultSessionsOf(community).some(({ status }) => status === 'active'))
      offer.onlineSince = Date.now();
    else if (Date.now() - offer.onlineSince > offer.autoOfflineMinutes * 60_000) {
      Object.assign(offer, { onlineNow: false, onlineSince: null });
      const wentAt = Date.now();
      // They may still be there, and wait for the next chat.
      for (const personId of consultTeam(community))
        notify(world, personId, {
          type: 'consult.offline',
          title: asWritten(community.name),
          body: 'No chat for a while. You are offline now',
          communityId: community.id,
          link: `/community/${community.id}/consult`,
          until: () => {
            const { switchedOnAt = 0 } = offer;
            return switchedOnAt >= wentAt ? new Date(switchedOnAt).toISOString() : null;
          },
        });
    }
  }
});

on('GET /v1/communities/{communityId}/consult/sessions', ({ world, me, path, query }) => {
  const community = communityBy(world, path.communityId);
  const isTeam = runsConsults(community, me.id);
  const seen = consultSessionsOf(community).filter(({ personId }) => isTeam || personId === me.id);
  if (seen.length === 0) mySide(world, me, path.communityId);
  // Who came first is served first.
  const waiting = seen.filter(({ status }) => status === 'requested');
  const running = seen.filter(({ status }) => status === 'active');
  const past = seen.filter((session) => !isLive(session)).toReversed();
  const { page, nextCursor } = pageOf([...waiting, ...running, ...past], query);
  return { sessions: page.map((session) => sessionView(world, community, session, me)), nextCursor };
});
