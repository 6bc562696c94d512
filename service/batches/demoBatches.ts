import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { BatchProblem, BatchSchedule, PlaceStatus, Weekday } from '@/contract/batches';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { cast, type CastName, personId } from '../world/people';
import { hasCome, inDays, later, weekdayOf } from '../frame/indiaDays';
import type { StoredBatch, StoredClass, StoredFee, StoredPlace } from './storedBatches';

interface ToldPlace {
  who: CastName;
  status?: PlaceStatus;
  child?: string;
  /** When the fee that is still open fell due. */
  owes?: string;
}

interface Told extends Partial<Omit<StoredBatch, 'places' | 'problems'>> {
  key: string;
  name: string;
  schedule: BatchSchedule;
  /** In days from today. */
  starts: number;
  weeks: number;
  feePaise: number;
  topics?: string[];
  places?: ToldPlace[];
  problems?: [week: number, title: string, difficulty: BatchProblem['difficulty'], solvedBy?: CastName][];
}

const TOLD: Record<string, Told[]> = {
  chalk: [
    {
      key: 'bank',
      name: 'Bank exam evenings',
      description: 'Speed maths for the prelims, three evenings a week.',
      schedule: { days: ['MO', 'WE', 'FR'], time: '19:30' },
      starts: -16,
      weeks: 8,
      feePaise: 120000,
      capacity: 12,
      level: 'Intermediate',
      groupId: demoId('group chalk bank'),
      meetingUrl: 'https://meet.example.com/bank-evenings',
      topics: ['Percentages', 'Ratios', 'Time and work', 'Interest', 'Number series', 'Reading tables'],
      places: [
        { who: 'arjun', owes: '+2d 23:59' },
        { who: 'shabnam' },
        { who: 'dev', status: 'paused', owes: '9d 23:59' },
        { who: 'ananya', status: 'pending' },
      ],
      problems: [
        [1, 'Two discounts in a row', 'easy', 'arjun'],
        [2, 'The leaking tank', 'medium', 'arjun'],
        [3, 'Interest for half a year', 'easy'],
        [3, 'Three partners, one profit', 'hard'],
      ],
    },
    {
      key: 'puzzles',
      name: 'Saturday puzzles for children',
      schedule: { days: ['SA'], time: '10:00' },
      starts: -30,
      weeks: 12,
      feePaise: 0,
      capacity: 2,
      forMinors: true,
      parentMustStay: true,
      level: '7-12',
      meetingUrl: 'https://meet.example.com/puzzles',
      places: [
        { who: 'neha', child: 'Ira' },
        { who: 'neha', child: 'Ved' },
        { who: 'divya', child: 'Sam', status: 'waitlisted' },
      ],
    },
    {
      key: 'geometry',
      name: 'Geometry in the holidays',
      draft: true,
      schedule: { days: ['TU', 'TH'], time: '17:00' },
      starts: 40,
      weeks: 4,
      feePaise: 80000,
    },
  ],
  riverside: [
    {
      key: 'track',
      name: 'Track mornings',
      description: 'Six weeks of drills and intervals. You run, and Meera is on the phone with you.',
      schedule: { days: ['TU', 'TH'], time: '06:00' },
      starts: 10,
      weeks: 6,
      feePaise: 240000,
      feeMode: 'one_time',
      instalments: 2,
      trial: { kind: 'free' },
      joinMode: 'direct',
      capacity: 15,
      delivery: 'phone',
      places: [{ who: 'imran' }, { who: 'rohit' }],
    },
  ],
};

const CODES: Weekday[] = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'];

function placeOf(
  batch: string,
  feePaise: number,
  { who, status = 'active', child, owes }: ToldPlace,
): StoredPlace {
  const name = `${batch} ${who}${child ? ` ${child}` : ''}`;
  const fee = (told: string, isPaid: boolean): StoredFee => ({
    id: demoId(`fee ${name} ${isPaid ? 'paid' : 'open'}`),
    // The newest one is for this month at least.
    period: indiaDate(Math.max(Date.parse(moment(told)), isPaid && owes ? 0 : Date.now())).slice(0, 7),
    amountPaise: feePaise,
    status: isPaid ? 'paid' : 'due',
    dueAt: moment(told),
    paidAt: isPaid ? moment(told) : null,
    remindedAt: null,
    resolvedAt: null,
    resolvedNote: null,
  });
  const pays = feePaise > 0 && (status === 'active' || status === 'paused');
  return {
    placeId: demoId(`place ${name}`),
    personId: personId(who),
    status,
    participantName: child ?? null,
    consent: child ? { guardianName: cast[who].name, consentedAt: moment('31d') } : null,
    isOpen: status === 'active' || status === 'paused',
    fees: pays ? (owes ? [fee('41d 12:00', true), fee(owes, false)] : [fee('3d 12:00', true)]) : [],
  };
}

function classesOf(
  batch: Omit<StoredBatch, 'classes'>,
  { schedule, weeks, topics = [] }: Told,
): StoredClass[] {
  const dates = Array.from({ length: weeks * 7 }, (_, day) => addDays(batch.startsOn, day));
  return dates
    .filter((date) => schedule.days.includes(CODES[weekdayOf(date)]!))
    .map((date, at) => {
      const startsAt = new Date(`${date}T${schedule.time}:00+05:30`).toISOString();
      const endsAt = later(startsAt, batch.durationMinutes * 60_000);
      const wereThere = hasCome(endsAt) ? batch.places.filter(({ status }) => status === 'active') : [];
      return {
        id: demoId(`class ${batch.id} ${at}`),
        startsAt,
        endsAt,
        topic: topics[at % topics.length] ?? null,
        location: batch.location,
        delivery: batch.delivery,
        meetingUrl: batch.meetingUrl,
        cancelledAt: null,
        draft: false,
        files: [],
        replayUrl: hasCome(endsAt) && topics.length > 0 ? `https://video.example.com/class-${at + 1}` : null,
        marks: new Map(
          wereThere.map(({ placeId }, place) => [
            placeId,
            at === place + 1
              ? { mark: 'absent', source: 'creator' }
              : { mark: 'present', source: 'link_open' },
          ]),
        ),
      };
    });
}

function batchOf(handle: string, all: Told): StoredBatch {
  const { key, starts, topics: _topics, places = [], problems = [], ...told } = all;
  const name = `${handle} ${key}`;
  const batch: Omit<StoredBatch, 'classes'> = {
    id: demoId(`batch ${name}`),
    productId: demoId(`product batch ${name}`),
    draft: false,
    description: null,
    details: null,
    durationMinutes: 60,
    startsOn: inDays(starts),
    endsOn: null,
    capacity: null,
    feeMode: 'monthly',
    instalments: null,
    trial: { kind: 'none' },
    graceDays: 7,
    joinMode: 'request',
    forMinors: false,
    parentMustStay: false,
    delivery: 'link',
    meetingUrl: null,
    location: null,
    level: 'Everyone',
    languages: ['en', 'hi'],
    previousBatchId: null,
    groupId: null,
    upcomingFee: null,
    createdAt: moment('45d'),
    ...told,
    places: places.map((place) => ({
      ...placeOf(name, Math.ceil(told.feePaise / (told.instalments ?? 1)), place),
      paysOnce: told.feeMode === 'one_time',
    })),
    problems: problems.map(([week, title, difficulty, who]) => ({
      id: demoId(`problem ${title}`),
      week,
      title,
      difficulty,
      solvedBy: new Set(who ? [personId(who)] : []),
    })),
  };
  return { ...batch, classes: classesOf(batch, all) };
}

export const demoBatches = (handle: string) => (TOLD[handle] ?? []).map((told) => batchOf(handle, told));
