/*
 * Builds a complete draft event out of what was typed, with nothing sold and no one waiting. The
 * fields set before the body is spread stand in where it has none; those set after it win over it.
 */
import type { Event } from '@/contract/event';

import { lowestPaise } from '../tiers/tierDrafts';
import { eventBody } from './eventBody';
import { type EventValues, storedKind } from './eventValues';

const DAY_MS = 86_400_000;

/** A new event as the team's list shows it until the platform has answered. */
export function sendingEvent(id: string, communityId: string, values: EventValues): Event {
  const body = eventBody(values, null);
  // A body without a link gets null here, as undefined would make hasMeetingLink true. With
  // seatsLeftBelow at 5, 10 seats keep showSeatsLeft false and 5 turn it on.
  const { seats, seatsLeftShown, seatsLeftBelow, meetingUrl = null } = body;
  // Goes into both fromPricePaise and currentPricePaise, while pricePaise takes the dearest
  // ticket: 50000 and 80000 paise give 80000, and no tickets give 0.
  const lowest = lowestPaise(values.tiers);
  return {
    included: [],
    notIncluded: [],
    delivery: 'link',
    recordingDays: null,
    recordingBy: null,
    ...body,
    id,
    communityId,
    productId: null,
    kind: storedKind(values.kind),
    status: 'draft',
    archived: false,
    meetingUrl,
    hasMeetingLink: meetingUrl !== null,
    meetingApp: null,
    seatsLeft: seats,
    showSeatsLeft: seatsLeftShown && (seatsLeftBelow === null || (seats ?? 0) <= seatsLeftBelow),
    waitlistCount: 0,
    tiers: body.tiers.map((tier, position) => ({
      ...tier,
      id: `${id}-tier-${position}`,
      position,
      sold: 0,
      seatsLeft: tier.seats ?? seats,
      pricePaiseNow: tier.pricePaise,
      earlyBird: false,
      kitClosed: null,
      state: 'on_sale',
    })),
    pricePaise: Math.max(0, ...body.tiers.map(({ pricePaise }) => pricePaise)),
    fromPricePaise: lowest,
    currentPricePaise: lowest,
    earlyBirdActive: false,
    refundUntil: new Date(Date.parse(body.startsAt) - body.cancellationDays * DAY_MS).toISOString(),
    kitIncluded: body.tiers.some(({ kit }) => kit),
    kitClosed: null,
    recordingUrl: null,
    hasRecording: false,
    recordingUntil: null,
    recordingExpired: false,
    remindMembers: true,
    bookedThisWeek: 0,
    bookedPaise: 0,
    groupId: null,
    hostGroupId: null,
    callSessionId: null,
    canRate: false,
    myRating: null,
    myTicket: null,
  };
}
