import type { BookingType, CallBooking, CallSettings, CallSetup } from '@/contract/bookings';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { later } from '../frame/indiaDays';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';

export interface StoredBooking extends Omit<CallBooking, 'type' | 'with' | 'joinFrom' | 'intakeAnswerId'> {
  typeId: string;
  personId: string;
  /** Set when it is paid; null while it waits for its answer. Older ones have none: see `answerOfCall`. */
  intakeAnswerId?: string | null;
  /** `pricePaise` is what is left after it. */
  coupon?: { code: string; discountPaise: number };
  /** As it was booked, whatever the type says later. */
  mode?: BookingType['mode'];
  /** They cannot take calls then: nobody else gets the time. */
  cancelledByTeam?: boolean;
}

type ToldType = Partial<BookingType> & {
  key: string;
  title: string;
  rupees: number;
  durationMinutes: number;
};

interface Told {
  settings: Partial<CallSettings>;
  types: ToldType[];
  booked?: [who: CastName, type: string, startsAt: string, status: CallBooking['status']][];
}

const ROOM = 'https://meet.example.com/one-to-one';

const told: Partial<Record<string, Told>> = {
  riverside: {
    settings: { weekdays: [0, 1, 2, 3, 4, 5, 6], startTime: '18:00', endTime: '19:30', durationMinutes: 20 },
    types: [
      {
        key: 'form',
        title: 'Look at my running form',
        description: 'Send a short film of your run, and we go through it together.',
        rupees: 399,
        durationMinutes: 20,
        meetingUrl: ROOM,
      },
      { key: 'shoes', title: 'Which shoes?', rupees: 199, durationMinutes: 15, archived: true },
    ],
    booked: [
      ['arjun', 'form', '12d 18:00', 'completed'],
      ['imran', 'form', '5d 18:30', 'cancelled'],
      ['rohit', 'form', '0m', 'confirmed'],
      ['neha', 'form', '+3d 18:30', 'confirmed'],
      ['dev', 'form', '+4d 18:00', 'pending'],
    ],
  },
  ledger: {
    settings: {
      weekdays: [2, 4],
      startTime: '19:00',
      endTime: '21:00',
      durationMinutes: 45,
      bufferMinutes: 15,
    },
    types: [
      {
        key: 'one-page',
        title: 'Your money on one page',
        description: 'What comes in, what goes out, and the one thing to change first.',
        rupees: 999,
        durationMinutes: 45,
        meetingUrl: ROOM,
      },
      {
        key: 'return',
        title: 'File the return together',
        description: 'I phone you, and we fill it in line by line.',
        rupees: 599,
        durationMinutes: 30,
        mode: 'audio',
      },
    ],
    booked: [
      ['arjun', 'one-page', '3d 19:00', 'cancelled'],
      ['arjun', 'return', '+6d 20:00', 'confirmed'],
    ],
  },
  firstoffer: {
    settings: { weekdays: [1, 3, 5], startTime: '18:00', endTime: '20:00' },
    types: [
      {
        key: 'rehearsal',
        title: 'Your first interview, rehearsed',
        description: 'I ask what they will ask, and tell you how it sounded.',
        rupees: 499,
        durationMinutes: 40,
        meetingUrl: ROOM,
      },
    ],
  },
};

const USUAL: CallSettings = {
  weekdays: [1, 2, 3, 4, 5],
  startTime: '10:00',
  endTime: '18:00',
  durationMinutes: 30,
  bufferMinutes: 10,
  minNoticeHours: 3,
};

const typeId = (handle: string, key: string) => demoId(`session ${handle} ${key}`);

/** The one source of a community's calls, with archived ones. */
export const callSetupOf = keptFor(({ handle }: StoredCommunity): CallSetup => ({
  settings: structuredClone({ ...USUAL, ...told[handle]?.settings }),
  types: (told[handle]?.types ?? []).map(({ key, rupees, ...own }) => ({
    id: typeId(handle, key),
    description: '',
    details: '',
    mode: 'video',
    hasLink: own.meetingUrl !== undefined,
    pricePaise: rupees * 100,
    archived: false,
    ...own,
  })),
}));

/** The link is for those who take the calls; members get it with their booking. */
export const withoutLink = ({ meetingUrl: _meetingUrl, ...type }: BookingType): BookingType => type;

/** What members can book. */
export const offeredCalls = (community: StoredCommunity): BookingType[] =>
  callSetupOf(community)
    .types.filter(({ archived }) => !archived)
    .map(withoutLink);

export const offeredCall = (community: StoredCommunity, id: string) =>
  offeredCalls(community).find((type) => type.id === id) ??
  refuse(404, 'booking.type_not_found', 'This call is no longer offered');

export const modeOf = (community: StoredCommunity, booking: StoredBooking) =>
  booking.mode ?? callSetupOf(community).types.find(({ id }) => id === booking.typeId)?.mode;

/** Its members cannot join it yet. */
export const lacksLink = (community: StoredCommunity, booking: StoredBooking) =>
  !booking.meetingUrl && modeOf(community, booking) === 'video';

/** The creator phones the member. */
export const isPhoneCall = (community: StoredCommunity, booking: StoredBooking) =>
  !booking.meetingUrl && modeOf(community, booking) === 'audio';

export const bookingBy = (community: StoredCommunity, id: string) =>
  bookingsOf(community).find((booking) => booking.id === id) ??
  refuse(404, 'booking.not_found', 'This booking does not exist');

export const bookingsOf = keptFor((community: StoredCommunity) => [...demoBookingsOf(community)]);

export const demoBookingsOf = keptFor((community: StoredCommunity) =>
  (told[community.handle]?.booked ?? []).map(([who, key, when, status]): StoredBooking => {
    const type = callSetupOf(community).types.find(({ id }) => id === typeId(community.handle, key))!;
    const startsAt = moment(when);
    const createdAt =
      status === 'pending' ? moment('2m') : moment('2d', Math.min(Date.now(), Date.parse(startsAt)));
    return {
      id: demoId(`booking ${community.handle} ${who} ${key}`),
      communityId: community.id,
      typeId: type.id,
      mode: type.mode,
      personId: personId(who),
      status,
      startsAt,
      endsAt: later(startsAt, type.durationMinutes * 60_000),
      pricePaise: type.pricePaise,
      paidAt: status === 'pending' ? null : createdAt,
      meetingUrl: type.meetingUrl ?? null,
      creatorNote: null,
      createdAt,
    };
  }),
);
