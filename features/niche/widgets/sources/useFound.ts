/*
 * Decides what fills a home widget card. The reads behind the sources are hooks, so they run in a
 * fixed order on each render; apart from the community itself, they are told by a flag whether the
 * kind lists their source in WIDGET_SPEC. Each source then answers with an offer: 'loading',
 * 'failed', null for nothing, or the record with its source's name. The offers are taken in the
 * spec's order, and the first that is not null settles the card. Horoscope and posts have hooks of
 * their own, because each needs something else read before its query can run.
 */
import { keepPreviousData, useInfiniteQuery, useQueries, useQuery } from '@tanstack/react-query';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { AlertPost } from '@/contract/alertPosts';
import type { HomeWidgetKind } from '@/contract/niche';
import { useAllPages } from '@/core/cache/useAllPages';
import { useCommunity } from '@/core/communities/useCommunity';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { useReadableGroups } from '@/core/communities/useReadableGroups';
import { alertsQuery, latestAlertQuery } from '@/core/queries/alertPosts';
import { challengesQuery } from '@/core/queries/challenges';
import { catalogueQuery } from '@/core/queries/courses';
import { eventsQuery } from '@/core/queries/events';
import { liveListQuery } from '@/core/queries/live';
import { horoscopeQuery } from '@/core/queries/nichePosts';
import { tournamentsQuery } from '@/core/queries/tournaments';
import { upcomingLive } from '@/features/live/upcomingLive';
import { groupNamed } from '@/shell/niche/groupNamed';

import { useRememberedSign } from '@/features/cards/niche/useRememberedSign';
import { signOf } from '@/features/cards/niche/signs';
import { useNow } from '@/kit/useNow';
import { useMastermindDoor } from '../../useMastermindDoor';
import { WIDGET_SPEC, type WidgetSource } from '../widgetSpec';
import { type Offer, offerOf } from './Found';
import { pickPost } from './pickPost';
import { courseInProgress, nextEvent, nextTournament, runningChallenge, standingAlerts } from './picks';
import { postGroupsOf, widgetPostsQuery } from './usePosts';

/** Each of them costs a call. */
const MOST_GROUPS = 4;

/**
 * What fills the card of a kind: the offer of its first source that has one. A source that is still loading, or
 * has failed, holds back those behind it, so that a lesser thing never stands in for it.
 */
export function useFound(communityId: string, kind: HomeWidgetKind, answer?: string | null) {
  // One clock reading serves all the picks and goes back to the caller, so the choice and the
  // words on the card are judged at the same moment.
  const now = useNow(300_000);
  const { sources, alertKind, eventKinds } = WIDGET_SPEC[kind];
  // An empty community id turns the flags off, whatever the kind lists.
  const uses = (source: WidgetSource) => communityId !== '' && sources.includes(source);

  const community = useCommunity(communityId);
  const live = useQuery({ ...liveListQuery(communityId), enabled: uses('live') });
  // Every kind that lists 'alert' also names its alertKind, so the 'deal' here only completes the
  // key of a query that is switched off.
  const latest = useQuery(latestAlertQuery(communityId, alertKind ?? 'deal', uses('alert')));
  // The jobs and deal sources share this one list of open alerts.
  const open = useInfiniteQuery({
    ...alertsQuery(communityId, 'open'),
    enabled: uses('jobs') || uses('deal'),
  });
  // Only the jobs source asks for all the pages; a deal is picked from the pages that are there.
  useAllPages(open, uses('jobs'));
  const events = useQuery({ ...eventsQuery(communityId), enabled: uses('event') });
  const challenges = useQuery({ ...challengesQuery(communityId), enabled: uses('challenge') });
  const courses = useQuery({ ...catalogueQuery(communityId), enabled: uses('course') });
  const tournaments = useQuery({ ...tournamentsQuery(communityId), enabled: uses('tournament') });
  const door = useMastermindDoor(communityId, useIsTeam(communityId), uses('mastermind'));
  const horoscope = useHoroscopeOffer(communityId, uses('horoscope'), now);
  const pinned = usePostOffer(communityId, kind, uses('pinned'), now, answer);

  function alertOffer(alerts: readonly AlertPost[]) {
    const standing = standingAlerts(alerts, alertKind, now);
    // How many there are is known with the last page.
    const openCount = open.hasNextPage ? 0 : standing.length;
    return standing[0] && ({ source: 'alert', alert: standing[0], openCount } as const);
  }
  const openAlert = () => offerOf(open, ({ pages }) => alertOffer(pages.flatMap(({ alerts }) => alerts)));

  // Functions, not values: only the sources that the kind lists are worked out, while the hooks
  // above have run in any case.
  const offers: Record<WidgetSource, () => Offer> = {
    live: () =>
      offerOf(live, (sessions) => {
        const [session] = upcomingLive(sessions, now);
        return session && { source: 'live', session };
      }),
    alert: () => offerOf(latest, (alert) => alert && alertOffer([alert])),
    jobs: openAlert,
    deal: openAlert,
    pinned: () => pinned,
    horoscope: () => horoscope,
    // Both dates are year-first text, so they compare as text. An exam still counts on its own day
    // and is gone the day after. Writing `date` again tells the type that it is not null.
    exam: () =>
      offerOf(community, ({ exam }) =>
        exam?.date && exam.date >= indiaDate(now)
          ? { source: 'exam', exam: { ...exam, date: exam.date } }
          : null,
      ),
    event: () =>
      offerOf(events, (all) => {
        const event = nextEvent(all, eventKinds, now);
        return event && { source: 'event', event };
      }),
    challenge: () =>
      offerOf(challenges, (all) => {
        const challenge = runningChallenge(all, now);
        return challenge && { source: 'challenge', challenge };
      }),
    course: () =>
      offerOf(courses, (all) => {
        const course = courseInProgress(all);
        return course && { source: 'course', course };
      }),
    tournament: () =>
      offerOf(tournaments, (all) => {
        const tournament = nextTournament(all, now);
        return tournament && { source: 'tournament', tournament };
      }),
    mastermind: () =>
      door.loading ? 'loading' : door.group && { source: 'mastermind', name: door.group.name, door },
  };

  // For exam_countdown, a null from exam and 'loading' from live give 'loading', even if event
  // already has something. Only when every listed source gives null does the search end without a
  // hit, and the card is empty.
  const offer = sources.map((source) => offers[source]()).find((each) => each !== null) ?? null;
  // A failed source shows as no `found`, not `loading` and not `empty`, so callers can tell a
  // failure from having nothing.
  return {
    found: typeof offer === 'string' ? null : offer,
    loading: offer === 'loading',
    empty: offer === null,
    now,
  };
}

/**
 * The query key holds the remembered sign, so the read waits until that is ready; until then the
 * answer is 'loading'. After a change of sign the previous reading stays in place while the new
 * one is fetched.
 */
function useHoroscopeOffer(communityId: string, enabled: boolean, now: number): Offer {
  const remembered = useRememberedSign(communityId);
  const read = useQuery({
    ...horoscopeQuery(communityId, remembered.sign),
    enabled: enabled && remembered.ready,
    placeholderData: keepPreviousData,
  });
  if (!remembered.ready) return 'loading';
  // A reading that was saved on an earlier day is not today's.
  const data = read.data && read.data.date >= indiaDate(now) ? read.data : undefined;
  return offerOf({ data, isFetching: read.isFetching }, (reading) => {
    // The sign is taken from the reading and not from the remembered one, as a reading kept from
    // before may belong to another sign. An unknown sign or a blank text counts as nothing.
    const [sign, text] = [signOf(reading.sign), reading.text?.trim()];
    return sign && text ? { source: 'horoscope', reading: { sign, text, details: reading.details } } : null;
  });
}

/**
 * Reads the groups first, then the newest posts of a few of them, and lets pickPost choose among
 * all of these together.
 */
function usePostOffer(
  communityId: string,
  kind: HomeWidgetKind,
  enabled: boolean,
  now: number,
  answer?: string | null,
): Offer {
  const { groups, readable } = useReadableGroups(communityId, enabled);
  const all = enabled ? postGroupsOf(readable) : [];
  // The word of the day is looked for in its own group alone, if there is one; otherwise the first
  // groups are read as for other kinds.
  const ofWords = kind === 'word_of_day' ? groupNamed(all, 'word') : null;
  const reads = useQueries({
    queries: (ofWords ? [ofWords] : all.slice(0, MOST_GROUPS)).map(({ id }) =>
      widgetPostsQuery(communityId, id),
    ),
  });
  if (!groups.data) return groups.isFetching ? 'loading' : 'failed';
  // All the reads must settle before a post is picked, or a lesser post could show first and then
  // give way to a pinned one from a slower group.
  if (reads.some(({ isLoading }) => isLoading)) return 'loading';
  const post = pickPost(
    reads.flatMap(({ data }) => data ?? []),
    kind,
    now,
    answer,
  );
  if (post) return { source: 'pinned', post };
  // A post that was found counts even if another group failed. Without one, a group that could not
  // be read may have held it, so the answer is 'failed' and not null.
  return reads.some(({ data }) => !data) ? 'failed' : null;
}
