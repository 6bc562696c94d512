/*
 * Defines what is kept of a giveaway and gives each community its list. The community with the
 * handle riverside starts with samples, made from shared defaults and invented entrants, and
 * others start empty. Other code changes the list and its records in place, so they are the state
 * that handlers share.
 */
import type { GiveawayEntry, GiveawayInfo } from '@/contract/giveaways';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';

/**
 * giveawayView works these out for each reader, so a stored copy could only go stale.
 */
type WorkedOut =
  | 'communityId'
  | 'groupName'
  | 'entrantCount'
  | 'totalEntries'
  | 'winners'
  | 'myEntry'
  | 'entrants';

export interface StoredGiveaway extends Omit<GiveawayInfo, WorkedOut> {
  /** By person. */
  entries: Map<string, GiveawayEntry>;
  /** In the order of the draw. */
  winnerIds: string[];
  /** Its group hid names when people entered: they stay hidden. */
  keepsAlias?: boolean;
  /** The groups in which its post stood before: whoever entered there is still in. */
  movedFrom?: string[];
}

/**
 * The present group comes first. A giveaway that never moved has no movedFrom and gives just that
 * one.
 */
export const everyGroupOf = ({ groupId, movedFrom = [] }: StoredGiveaway) => [groupId, ...movedFrom];

/**
 * Numbered people come first, then the named cast. Even places get 1 entry, odd places 2 with
 * sharing: entered(7) gives 4 × 1 + 3 × 2 = 10 entries.
 */
const entered = (quiet: number, ...cast: CastName[]) =>
  new Map(
    [...Array(quiet).keys(), ...cast].map((who, at) => [
      personId(who),
      { entries: 1 + (at % 2), shared: at % 2 === 1 },
    ]),
  );

/**
 * What is passed in own wins over the defaults because it is spread last. Each call makes its own
 * entries map, so two giveaways never share entrants.
 */
const giveaway = (key: string, title: string, own: Partial<StoredGiveaway>): StoredGiveaway => ({
  id: demoId(`giveaway riverside ${key}`),
  groupId: demoId('group riverside stall'),
  title,
  prize: null,
  details: null,
  winnersCount: 1,
  endsAt: moment('+4d 21:00'),
  entryMethods: { join: true, share: true, referral: false, answer: null },
  sponsored: false,
  imageKey: null,
  status: 'open',
  drawSeed: null,
  drawnAt: null,
  messageId: demoId(`post giveaway ${key}`),
  createdAt: moment('112d'),
  entries: entered(0),
  winnerIds: [],
  ...own,
});

/**
 * Used for both entrants and winners of one sample, so that each winner has also entered.
 */
const WINNERS: CastName[] = ['shabnam', 'dev', 'ananya'];

/**
 * A function, so each call builds new records and changes to one list don't reach another.
 */
const riverside = () => [
  giveaway('cap', 'Win a club cap', {
    prize: 'A cap in your size',
    winnersCount: 3,
    imageKey: pictureKey('products/cap'),
    entries: entered(26),
  }),
  giveaway('bottle', 'A bottle for the summer', {
    prize: 'Steel bottle, 750 ml',
    sponsored: true,
    endsAt: moment('+9d 21:00'),
    imageKey: pictureKey('products/bottle'),
  }),
  giveaway('route', 'Name our new route', {
    prize: 'Breakfast for two',
    entryMethods: {
      join: false,
      share: false,
      referral: false,
      answer: { question: 'What should we call it?', required: true },
    },
    entries: entered(7),
  }),
  giveaway('socks', 'Socks for a year', {
    prize: 'Twelve pairs',
    endsAt: moment('111d 21:00'),
    status: 'drawn',
    drawSeed: demoId('draw socks'),
    drawnAt: moment('111d 21:01'),
    entries: entered(41),
    winnerIds: [personId(4)],
  }),
  giveaway('watch', 'A watch for the squad', {
    groupId: demoId('group riverside squad'),
    prize: 'It counts rounds, not calls',
    endsAt: moment('+6d 21:00'),
    createdAt: moment('8d'),
    messageId: null,
    entries: entered(0, 'imran'),
  }),
  giveaway('bibs', 'Three bibs for the City Half', {
    prize: 'A paid race entry',
    winnersCount: 3,
    endsAt: moment('116d 21:00'),
    createdAt: moment('120d'),
    status: 'drawn',
    drawSeed: demoId('draw bibs'),
    drawnAt: moment('115d 09:00'),
    entries: entered(49, 'arjun', ...WINNERS),
    winnerIds: WINNERS.map((who) => personId(who)),
  }),
];

/**
 * Callers add and remove records in the very list they get here; a copy would lose them.
 */
export const giveawaysOf = keptFor(({ handle }: StoredCommunity) =>
  handle === 'riverside' ? riverside() : [],
);
