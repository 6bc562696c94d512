import type { NicheKey } from '@/contract/niche';
import { planLine } from '@/core/format/coursePrice';
import { standingOf } from '@/core/format/courseStanding';
import { dotted } from '@/core/format/dotted';
import { isLearning } from '@/features/courses/shelf/shelfLines';
import type { Strings } from '@/strings/Strings';

import type { HubData } from '../HubData';
import type { HubNav } from '../HubNav';
import type { HubRow } from '../tiles/useHubRows';
import type { BuyRow, BuySection } from './BuySection';
import { priceOf } from './buyWords';
import { PLACE_MARKS } from './placeMarks';
import { shopRows } from './shopRows';

interface Sources {
  data: HubData;
  /** Prices of products that wait until their creator is verified. */
  heldPaise: Partial<Record<string, number | null>>;
  niche: NicheKey | null;
  strings: Strings;
  nav: HubNav;
  warmEvent: (eventId: string) => void;
  /** Reports that have no place of their own stand with the consults. */
  reports: BuyRow[];
}

function standingMark(
  course: HubData['ownCourses'][number],
  { market, authoring }: Strings,
): BuyRow['status'] {
  const standing = standingOf(course);
  if (standing === 'ended') return { text: authoring.status.ended, tone: 'grey' };
  return standing === 'published' ? { text: market.live, tone: 'green' } : null;
}

function courseRows({ data, strings, nav }: Sources): BuyRow[] {
  const { verbs } = strings.community.buy;
  return (data.creator ? data.ownCourses : data.catalogue).map((course) => {
    const isMine = !data.creator && course.access.level !== 'none';
    return {
      ...PLACE_MARKS.learn,
      key: course.id,
      title: course.title,
      meta: dotted(
        strings.courses.lessons(course.lessonCount),
        !isMine && (planLine(course, strings) ?? priceOf(course.price?.pricePaise, strings)),
      ),
      verb: data.creator ? '' : verbs[isMine ? 'open' : 'view'],
      status: data.creator ? standingMark(course, strings) : null,
      onPress: () => nav.course(course.id, course),
      onPressIn: () => nav.warmCourse(course.id),
    };
  });
}

const callRows = ({ data, strings, nav }: Sources): BuyRow[] =>
  data.callTypes.map(({ id, title, durationMinutes, pricePaise }) => ({
    ...PLACE_MARKS.one,
    key: id,
    title,
    meta: dotted(strings.hub.minutes(durationMinutes), priceOf(pricePaise, strings)),
    verb: strings.community.buy.verbs.book,
    photo: true,
    onPress: () => nav.book(id),
  }));

const eventRows = ({ data, strings, nav, warmEvent }: Sources): BuyRow[] =>
  data.upcoming.map((event) => ({
    ...PLACE_MARKS.events,
    key: event.id,
    title: event.title,
    meta: priceOf(event.fromPricePaise, strings),
    verb: data.creator ? '' : strings.community.buy.verbs.view,
    event,
    onPress: () => nav.event(event),
    onPressIn: data.creator ? undefined : () => warmEvent(event.id),
  }));

const challengeRows = ({ data, strings, nav }: Sources): BuyRow[] =>
  data.running.map((challenge) => ({
    ...PLACE_MARKS.challenges,
    key: challenge.id,
    title: challenge.title,
    days: challenge.days,
    meta:
      challenge.today >= 1
        ? strings.nicheB.buyRows.dayOf(challenge.today, challenge.days)
        : strings.nicheB.buyRows.days(challenge.days),
    verb: data.creator ? '' : strings.community.buy.verbs[challenge.me.joined ? 'open' : 'view'],
    onPress: () => nav.challenge(challenge),
  }));

const ITEM_ROWS: Partial<Record<HubRow['key'], (sources: Sources) => BuyRow[]>> = {
  learn: courseRows,
  shop: ({ data, heldPaise, niche, strings, nav }) =>
    shopRows(data.products, { creator: data.creator, niche, strings, heldPaise }, nav),
  one: callRows,
  events: eventRows,
  challenges: challengeRows,
};

/** A place of the hub with a row for each of its items; one without items of its own has a row that leads to it. */
export function plainSection(place: HubRow, sources: Sources): BuySection {
  const { key, label, line, muted, adds, onPress } = place;
  const items = ITEM_ROWS[key]?.(sources) ?? [];
  const door = { ...PLACE_MARKS[key], key, title: label, meta: line, verb: '', chevron: true, onPress };
  const others = muted ? [] : [door, ...(key === 'consult' ? sources.reports : [])];
  return {
    ...PLACE_MARKS[key],
    key,
    label,
    line,
    rows: items.length > 0 ? items : others,
    count: items.length || place.count,
    empty: muted,
    products: key === 'shop',
    // What they are learning has a list of its own there.
    ...(key === 'learn' && sources.data.mine.some(isLearning) && { seeAll: true }),
    open: onPress,
    add: adds ? onPress : undefined,
  };
}
