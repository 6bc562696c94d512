import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';

import type { Challenge } from '@/contract/challenge';
import type { Event } from '@/contract/event';
import { typedKey } from '@/core/cache/typedKey';
import { byText } from '@/core/format/byText';
import {
  bookingListQuery,
  bookingSetupQuery,
  bookingTypesQuery,
  myBookingsKey,
  myBookingsQuery,
} from '@/core/queries/bookings';
import { ticketHolds } from '@/core/format/ticketHolds';
import { challengesQuery } from '@/core/queries/challenges';
import { catalogueQuery, teamCoursesQuery } from '@/core/queries/courses';
import { eventsQuery, eventTicketsQuery, manageEventsQuery } from '@/core/queries/events';
import { eventTicketsKey } from '@/core/queries/keys';
import { manageProductsQuery, marketQuery } from '@/core/queries/market';
import { dueFirst } from '@/features/challenges/challengeRules';
import { learningFirst } from '@/features/courses/shelf/learningFirst';
import { bookableUntil } from '@/features/events/booking/bookingRules';
import { useNow } from '@/kit/useNow';

import type { HubData } from './HubData';

const NONE: never[] = [];

interface Read<Answer> {
  data: Answer | undefined;
  error: Error | null;
  isFetching: boolean;
}

const failureOf = ({ data, error }: Read<unknown>) => (data === undefined ? error : null);
const waits = ({ data, error }: Read<unknown>) => data === undefined && !error;

const endOf = ({ startsAt, endsAt }: { startsAt: string; endsAt: string | null }) =>
  Date.parse(endsAt ?? startsAt);

function splitEvents(events: readonly Event[], now: number) {
  const listed = events
    .filter(({ status, archived }) => !archived && (status === 'published' || status === 'completed'))
    .toSorted((a, b) => byText(a.startsAt, b.startsAt));
  const isComing = (event: Event) => event.status === 'published' && endOf(event) > now;
  const hasBegun = (event: Event) => Number(bookableUntil(event) <= now);
  return {
    // What has begun is still on, but nobody can book it any more.
    upcoming: listed.filter(isComing).toSorted((a, b) => hasBegun(a) - hasBegun(b)),
    past: listed.filter((event) => !isComing(event)).toReversed(),
  };
}

function splitChallenges(all: readonly Challenge[], creator: boolean) {
  const open = all.filter(({ status, today, days }) => status === 'published' && today <= days);
  const live = dueFirst(open.filter(({ today }) => today >= 1));
  return {
    challenges: all.filter(({ status }) => creator || status !== 'draft'),
    running: [...live, ...open.filter(({ today }) => today < 1)],
    live,
  };
}

/** The same record for as long as none of its reads changes. */
export function useHubData(communityId: string, creator: boolean): HubData {
  const client = useQueryClient();
  const now = useNow(300_000);
  const member = !creator;
  const listed = useQuery({ ...catalogueQuery(communityId), enabled: member });
  const written = useQuery({ ...teamCoursesQuery(communityId), enabled: creator });
  const shop = useQuery({ ...marketQuery(communityId), enabled: member });
  const ownShop = useQuery({ ...manageProductsQuery(communityId), enabled: creator });
  const setup = useQuery(creator ? bookingSetupQuery(communityId) : bookingTypesQuery(communityId));
  const myCalls = useQuery({ ...myBookingsQuery(), enabled: member });
  const ownCalls = useQuery({ ...bookingListQuery(communityId), enabled: creator });
  const events = useQuery(creator ? manageEventsQuery(communityId) : eventsQuery(communityId));
  const tickets = useQuery({ ...eventTicketsQuery(), enabled: member });
  const challenges = useQuery(challengesQuery(communityId));

  const courses = creator ? written : listed;
  const market = creator ? ownShop : shop;
  const calls = creator ? ownCalls : myCalls;
  const reads = [courses, market, setup, calls, events, challenges, ...(member ? [tickets] : [])];
  const loading = reads.some(waits);
  const refreshing = !loading && reads.some(({ isFetching }) => isFetching);
  const [learnFailure, shopFailure, oneFailure, eventsFailure, challengesFailure] = [
    failureOf(courses),
    failureOf(market),
    failureOf(setup),
    failureOf(events),
    failureOf(challenges),
  ];

  return useMemo(() => {
    const allCourses = courses.data ?? NONE;
    const ownCourses = creator ? allCourses.filter(({ status }) => status !== 'archived') : NONE;
    const catalogue = creator
      ? ownCourses.filter(({ status }) => status === 'published')
      : learningFirst(allCourses);
    const products = creator
      ? ownShop.data?.products.filter(({ status }) => status !== 'archived')
      : shop.data?.products;
    const callTypes = setup.data?.types.filter(({ archived }) => !archived) ?? NONE;
    const myTickets = creator ? NONE : (tickets.data?.tickets ?? NONE);
    return {
      loading,
      refreshing,
      creator,
      courseCount: (creator ? ownCourses : catalogue).length,
      catalogue,
      mine: catalogue.filter(({ access }) => access.level !== 'none'),
      ownCourses,
      products: products ?? NONE,
      calls: (calls.data ?? NONE)
        .filter(
          (call) => call.communityId === communityId && call.status === 'confirmed' && endOf(call) > now,
        )
        .toSorted((a, b) => byText(a.startsAt, b.startsAt)),
      callTypes,
      canBook: !creator && callTypes.length > 0,
      ...splitEvents(events.data ?? NONE, now),
      myTickets: myTickets.filter(
        (ticket) => ticket.event.communityId === communityId && ticketHolds(ticket),
      ),
      eventsFailed: eventsFailure !== null,
      ...splitChallenges(challenges.data ?? NONE, creator),
      failures: {
        learn: learnFailure,
        shop: shopFailure,
        one: oneFailure,
        events: eventsFailure,
        challenges: challengesFailure,
      },
      retry: () => {
        for (const queryKey of [typedKey('communities', communityId), myBookingsKey, eventTicketsKey])
          void client.invalidateQueries({ queryKey });
      },
    };
  }, [
    client,
    communityId,
    creator,
    now,
    loading,
    refreshing,
    courses.data,
    shop.data,
    ownShop.data,
    setup.data,
    calls.data,
    events.data,
    tickets.data,
    challenges.data,
    learnFailure,
    shopFailure,
    oneFailure,
    eventsFailure,
    challengesFailure,
  ]);
}
