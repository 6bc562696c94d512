/*
 * Builds the courses, bookable calls and events that a community shows on its public page from a
 * small table written by hand. The table is looked up by the handle of the community; each row is
 * then given an id, its price in paise and, for events, its times through moment.
 */
import type { PublicCommunityPage } from '@/contract/join';
import { demoId } from './frame/ids';
import { keptFor } from './frame/keptFor';
import { moment } from './world/clock';
import type { StoredCommunity } from './world/StoredCommunity';

type Offers = Pick<PublicCommunityPage, 'courses' | 'bookingTypes' | 'events'>;

/** Key, title, price in rupees; for calls also the minutes. */
interface Told {
  /**
   * The key goes into the id, so two rows of one kind in one community need different keys, and
   * another key means another text for demoId.
   */
  courses?: [key: string, title: string, rupees: number][];
  calls?: [key: string, title: string, rupees: number, minutes: number][];
  events?: [key: string, title: string, startsAt: string, endsAt: string, place: string][];
}

/**
 * A community may leave out any of the three lists: chalk has courses alone.
 */
const told: Record<string, Told> = {
  riverside: {
    courses: [['five-weeks', 'Couch to 5K in five weeks', 499]],
    calls: [['form', 'Look at my running form', 399, 20]],
    events: [
      ['long-run', 'Sunday long run', '+4d 06:00', '+4d 08:30', 'Goda Park gate, Nashik'],
      ['monsoon-trek', 'Monsoon trail weekend', '+18d 05:30', '+20d 19:00', 'Anjaneri hills'],
    ],
  },
  ledger: {
    courses: [['first-salary', 'Your first salary', 0]],
    calls: [
      ['one-page', 'Your money on one page', 999, 45],
      ['return', 'File the return together', 599, 30],
    ],
  },
  chalk: { courses: [['algebra', 'Algebra without fear', 799]] },
};

/** What a community offers beside its groups. */
export const offersOf = keptFor(({ handle }: StoredCommunity): Offers => {
  // An unlisted handle, or a missing list, ends as empty arrays and not as an error.
  const { courses = [], calls = [], events = [] } = told[handle] ?? {};
  // The text for the first course of riverside is "course riverside five-weeks", and its 499
  // rupees become 49900 paise. Calls use the word session here.
  const id = (kind: string, key: string) => demoId(`${kind} ${handle} ${key}`);
  return {
    courses: courses.map(([key, title, price]) => ({
      id: id('course', key),
      title,
      pricePaise: price * 100,
    })),
    bookingTypes: calls.map(([key, title, price, durationMinutes]) => ({
      id: id('session', key),
      title,
      pricePaise: price * 100,
      durationMinutes,
    })),
    events: events.map(([key, title, startsAt, endsAt, location]) => ({
      id: id('event', key),
      title,
      startsAt: moment(startsAt),
      endsAt: moment(endsAt),
      location,
    })),
  };
});
