/*
 * Builds the decisions and appeals that a community's log starts with. A table of short entries is
 * widened into full stored decisions, for the community whose handle is "riverside" and no other.
 * The log in `decisionsOf` puts these first and then adds one hold for each post still held, after
 * passing it through `demoHoldAppeal`. Both ways of adding an appeal end in `appealOf`, which
 * needs a finished decision to copy from.
 */
import type { ModerationAppeal } from '@/contract/moderation';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredDecision } from './decisions';

/**
 * What an entry leaves out is filled in by `demoDecisions`. `key` goes into the ids of the
 * decision and its post, so it has to differ between entries.
 */
interface Told extends Partial<StoredDecision> {
  key: string;
  who: CastName;
  at: string;
  /**
   * `at` here is still in the short form that `moment` reads, while `decidedAt` has to be
   * converted in the entry itself.
   */
  appealed?: Partial<ModerationAppeal> & { at: string; text: string };
}

const HOUR = 3_600_000;

/** What the team has decided before anybody signs in. Posts that were removed are gone. */
const told = (): Told[] => [
  {
    key: 'held once',
    who: 'arjun',
    at: '21d 08:15',
    action: 'hold',
    subjectKind: 'message',
    decidedBy: 'model',
    ai: { down: false, reason: 'Looks like an attempt to get numbers', confidence: 0.58 },
    reason: 'Looks like an attempt to get numbers',
    overturned: true,
    appealed: {
      at: '21d 09:00',
      text: 'It was the number of the bus, not of a person.',
      status: 'reversed',
      decidedAt: moment('21d 11:20'),
    },
  },
  {
    key: 'shoes of a brand',
    who: 'meera',
    at: '16d 10:00',
    action: 'remove',
    subjectKind: 'message',
    reason: 'An advert must say that it is one.',
    appealed: {
      at: '16d 12:00',
      text: 'I bought the shoes myself.',
      status: 'upheld',
      decidedAt: moment('15d 09:00'),
      decisionNote: 'The post named a discount code. Add “Advert” and post it again.',
    },
  },
  {
    key: 'warned',
    who: 'arjun',
    at: '12d 19:04',
    action: 'warn',
    reason: 'No forwards before breakfast. You know this one.',
    strikeNumber: 1,
  },
  { key: 'quiet day', who: 'arjun', at: '12d 19:04', action: 'mute' },
  {
    key: 'for sale',
    who: 'imran',
    at: '4d 20:00',
    action: 'remove',
    subjectKind: 'message',
    reason: 'No selling in the groups.',
    strikeNumber: 1,
    appealed: {
      at: '4d 20:30',
      text: 'I gave the shoes away for free. That is not selling.',
      status: 'platform',
    },
  },
  {
    key: 'number of the doctor',
    who: 'meera',
    at: '3d 18:30',
    action: 'hold',
    subjectKind: 'message',
    decidedBy: 'rule',
    reason: 'contains phone_number',
    appealed: {
      at: '3d 18:40',
      text: 'It is the number of the doctor at the finish.',
      status: 'platform',
    },
  },
  {
    key: 'loud words',
    who: 'rohit',
    at: '2d 21:40',
    action: 'warn',
    reason: 'Please do not shout at people who walk.',
    strikeNumber: 1,
    appealed: { at: '47h', text: 'I shouted “well done”. She was far away.' },
  },
  {
    key: 'form for the lake run',
    who: 'meera',
    at: '1d 09:12',
    action: 'remove',
    subjectKind: 'message',
    decidedBy: 'model',
    ai: { down: false, reason: 'Asks for bank details', confidence: 0.61 },
    reason: 'Asks for bank details',
  },
];

/**
 * The six fields are copied into the appeal, so overturning the decision later does not alter what
 * the appeal quotes. What the caller gives is spread last and wins: a status of "upheld" replaces
 * "open".
 */
function appealOf(decision: StoredDecision, { at, ...appeal }: NonNullable<Told['appealed']>) {
  const { id, action, reason, decidedBy, ai, subjectId, subjectKind } = decision;
  // `escalateAt` is counted from this time, not from the decision: 48 hours, or 172,800,000 ms,
  // after the appeal was made.
  const createdAt = moment(at);
  return {
    id: demoId(`appeal ${id}`),
    decisionId: id,
    decision: { action, reason, decidedBy, ai, subjectId, subjectKind },
    status: 'open',
    createdAt,
    decidedAt: null,
    decisionNote: null,
    escalateAt: new Date(Date.parse(createdAt) + 48 * HOUR).toISOString(),
    ...appeal,
  };
}

export function demoDecisions({ handle }: StoredCommunity): StoredDecision[] {
  if (handle !== 'riverside') return [];
  return told().map(({ key, who, at, appealed, ...rest }) => {
    // The same id serves as `subjectId` when the decision is about a member rather than a post.
    const membershipId = demoId(`membership ${handle} ${who}`);
    // `rest` comes last so that an entry overrides the defaults: "quiet day" gives only its
    // action, and becomes a mute of a member, by a human, without a reason or strike.
    const decision: StoredDecision = {
      id: demoId(`decision ${handle} ${key}`),
      action: 'warn',
      subjectKind: 'member',
      subjectId: rest.subjectKind === 'message' ? demoId(`message ${handle} ${key}`) : membershipId,
      reason: null,
      decidedBy: 'human',
      ai: null,
      evidence: null,
      personId: personId(who),
      membershipId,
      strikeNumber: null,
      createdAt: moment(at),
      overturned: false,
      appeal: null,
      ...rest,
    };
    // The appeal is added in a second step because `appealOf` copies from the decision after its
    // defaults and overrides are merged.
    return { ...decision, appeal: appealed ? appealOf(decision, appealed) : null };
  });
}

/** Asks about a post that still waits: the automatic check held it. */
export function demoHoldAppeal({ handle }: StoredCommunity, decision: StoredDecision): StoredDecision {
  // A hold made while the automatic check was down also says "model", so `down` needs a test of
  // its own. Holds by a rule, photos among them, pass through unchanged.
  if (handle !== 'riverside' || decision.decidedBy !== 'model' || decision.ai?.down) return decision;
  const text = 'I wrote that because I do not believe him. It is a warning!';
  return { ...decision, appeal: appealOf(decision, { at: '20h', text }) };
}
