import { indiaDate } from '@/contract/agreed/indiaDates';
import { inDays, weekdayOf } from '../frame/indiaDays';
import type { ToldEvent } from './demoEvent';
import { laterEvents } from './laterEvents';

const ROOM = 'https://meet.example.com/demo-room';

function riverside(): ToldEvent[] {
  const sunday = `+${7 - weekdayOf(indiaDate())}d`;
  return [
    {
      key: 'long-run',
      title: 'Sunday long run',
      description: '12 km along the river, chai at the end. We wait at every bridge.',
      when: [`${sunday} 06:00`, `${sunday} 08:30`],
      location: 'Goda Park gate, Nashik',
      picture: 'runners-bridge',
      needs: ['Water', 'A cap'],
      tiers: [{ name: 'Runner', price: 0, going: ['neha', 'rohit'], sold: 21 }],
      since: { checkedIn: 1 },
    },
    {
      key: 'form-clinic',
      kind: 'workshop',
      title: 'Running form clinic',
      description: 'We film your stride, look at it together and give you two drills to take home.',
      when: ['+1d 07:00', '+1d 09:00'],
      location: 'Gangapur Road track, Nashik',
      picture: 'park-track',
      seats: 20,
      needs: ['The shoes you run in'],
      tiers: [{ name: 'Entry', price: 349, going: ['imran'], sold: 15 }],
    },
    {
      key: 'night-run',
      title: 'Lamp-lit night run',
      description: 'Five easy kilometres along the ghats when the lamps are lit.',
      when: ['+5d 19:30', '+5d 21:00'],
      location: 'Ramkund, Nashik',
      picture: 'ghat-lamps',
      seats: 30,
      waitlistEnabled: true,
      tiers: [{ name: 'Entry', price: 199, sold: 30, waiting: ['dev', 'ananya'] }],
    },
    {
      key: 'river-10k',
      title: 'Godavari 10K',
      description: 'Our own race: two laps, timed, with breakfast for all who finish.',
      when: ['+11d 06:00', '+11d 10:00'],
      location: 'Goda Park gate, Nashik',
      picture: 'river-bridge',
      seats: 100,
      cancellationDays: 3,
      tiers: [
        { name: 'Early bird', price: 499, early: 399, seats: 40, sold: 39, going: ['arjun'] },
        {
          name: 'Regular',
          price: 599,
          description: 'Bib, timing and breakfast',
          sold: 52,
          closes: '+9d 23:59',
        },
        { name: 'Last minute', price: 749, opens: '+10d 09:00' },
      ],
      since: { codes: ['RUN-7K2'] },
    },
    {
      key: 'monsoon-trek',
      kind: 'trip',
      title: 'Monsoon trail weekend',
      description: 'Three days on the trails around Anjaneri, with hot meals and dry beds.',
      details:
        'We run in two groups, so nobody has to hurry.\nPickup: CBS bus stand, 5:30 am\n' +
        'Fitness: You can run 8 km without a break\nCarry: Rain jacket, two pairs of socks, a torch',
      when: ['+20d 05:30', '+22d 19:00'],
      location: 'Anjaneri hills, Nashik',
      picture: 'runners-mist',
      seats: 16,
      itinerary: [
        'Drive up, and an easy 6 km',
        'The ridge: 14 km with lunch on top',
        'Waterfall walk, and home',
      ],
      included: ['Two nights in a farm stay', 'All meals', 'Bus from Nashik'],
      notIncluded: ['Insurance', 'Trail shoes'],
      deposit: { rupees: 1500, rest: ['+7d 12:00', '+14d 12:00'] },
      cancellationDays: 7,
      waitlistEnabled: true,
      tiers: [
        { name: 'Shared room', price: 4500, going: ['neha'], sold: 6 },
        { name: 'Own room', price: 6500, seats: 4, sold: 2 },
      ],
      since: { late: [0, 3], askedRefund: [2, 8] },
    },
    {
      key: 'foot-care',
      kind: 'workshop',
      title: 'Foot care class',
      description: 'Blisters, nails and sore arches: what to do before and after a long run.',
      when: ['+25d 17:00', '+25d 18:30'],
      location: 'College Road studio, Nashik',
      seats: 30,
      kitNote: 'Tape, a massage ball and balm',
      kitShipBy: inDays(18),
      tiers: [
        { name: 'Class only', price: 499, sold: 5 },
        { name: 'Class and kit', price: 1499, kit: true, seats: 12, sold: 3 },
      ],
    },
    {
      key: 'hill-camp',
      kind: 'camp',
      title: 'Hill strength camp',
      when: ['1d 06:00', '+1d 18:00'],
      location: 'Pandav Leni, Nashik',
      picture: 'river-sunrise',
      seats: 12,
      itinerary: ['Steps and drills', 'Hill repeats', 'A long easy climb'],
      tiers: [{ name: 'All three days', price: 899, sold: 10 }],
      since: { checkedIn: 8 },
    },
    {
      key: 'squad-track',
      title: 'Squad track session',
      when: ['+1d 18:00', '+1d 19:15'],
      location: 'Gangapur Road track, Nashik',
      hostGroup: 'squad',
      tiers: [{ name: 'Squad', price: 0 }],
    },
    {
      key: 'knees',
      kind: 'online',
      title: 'Knees and shins: ask the physio',
      when: ['6d 19:00', '6d 20:00'],
      meetingUrl: ROOM,
      recordingUrl: 'https://video.example.com/knees-and-shins',
      recordingDays: 30,
      tiers: [{ name: 'Entry', price: 149, going: ['arjun', 'shabnam'], sold: 32 }],
    },
    ...laterEvents(),
    {
      key: 'half',
      status: 'draft',
      title: 'First half marathon',
      when: ['+60d 05:30', '+60d 10:00'],
      seats: 60,
      tiers: [{ name: 'Entry', price: 799 }],
    },
    {
      key: 'dam',
      status: 'cancelled',
      title: 'Run around the dam',
      when: ['+8d 06:00', '+8d 09:00'],
      location: 'Gangapur dam, Nashik',
      tiers: [{ name: 'Runner', price: 0, others: [['arjun', 'cancelled']] }],
    },
  ];
}

const ledger = (): ToldEvent[] => [
  {
    key: 'open-hour',
    kind: 'online',
    delivery: 'live',
    title: 'Open hour: bring your questions',
    when: ['20m', '+100m'],
    picture: 'market-chart',
    questionsCloseHours: 0,
    tiers: [{ name: 'Entry', price: 0, sold: 41 }],
  },
  {
    key: 'payslip',
    kind: 'online',
    title: 'Read your payslip in an hour',
    description: 'Line by line, with your own payslip beside you.',
    when: ['+1d 19:30', '+1d 20:30'],
    picture: 'report',
    meetingUrl: ROOM,
    recordingDays: 14,
    seats: 50,
    seatsLeftShown: false,
    tiers: [{ name: 'Entry', price: 199, going: ['divya'], sold: 27 }],
  },
];

const chalk = (): ToldEvent[] => [
  {
    key: 'mock-review',
    kind: 'online',
    title: 'Mock paper, solved together',
    when: ['+1d 17:00', '+1d 18:30'],
    picture: 'blackboard',
    meetingUrl: ROOM,
    tiers: [{ name: 'Entry', price: 0, sold: 58 }],
  },
  {
    key: 'paper-geometry',
    kind: 'workshop',
    title: 'Geometry with paper and thread',
    description: 'For children from eight to twelve.',
    when: ['+9d 10:00', '+9d 12:00'],
    location: 'College Road library, Nashik',
    picture: 'geometry',
    seats: 24,
    parentMustStay: true,
    needs: ['Scissors', 'A ruler'],
    tiers: [{ name: 'Child and parent', price: 299 }],
  },
];

const tadka = (): ToldEvent[] => [
  {
    key: 'chai',
    title: 'Chai and bhajiya morning',
    when: ['+1d 09:00', '+1d 11:00'],
    location: 'Lakshmi’s terrace, Nashik',
    picture: 'tea-stop',
    seats: 14,
    tiers: [{ name: 'Guest', price: 0, sold: 6 }],
  },
  {
    key: 'jalebi',
    kind: 'online',
    title: 'Jalebi from scratch',
    when: ['+13d 16:00', '+13d 18:00'],
    picture: 'jalebi',
    meetingUrl: ROOM,
    recordingDays: 7,
    seats: 25,
    kitNote: 'Saffron, a squeeze bottle and the flour mix',
    kitShipBy: inDays(7),
    tiers: [
      { name: 'Class and kit', price: 899, kit: true, seats: 15, sold: 7 },
      { name: 'Class only', price: 499, sold: 4 },
    ],
  },
];

const respawn = (): ToldEvent[] => [
  {
    key: 'finals',
    kind: 'show',
    title: 'Finals on the big screen',
    when: ['+1d 20:00', '+1d 23:00'],
    location: 'Hauz Khas, Delhi',
    seats: 60,
    tiers: [{ name: 'Seat', price: 249, going: ['dev'], sold: 33 }],
  },
];

/** The events that each demo community begins with. */
export const demoEventList: Partial<Record<string, () => ToldEvent[]>> = {
  riverside,
  ledger,
  chalk,
  tadka,
  respawn,
};
