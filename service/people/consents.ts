/*
 * Keeps which legal documents each person has accepted or put off, and answers with what is still
 * due. The record is made when first needed, with a starting list of accepted documents, and lives
 * in memory per world and person. Both POST handlers change that same record and then build their
 * answer from it through stateOf, so a reply already shows the change.
 */
import type { ConsentDocument, ConsentPair, ConsentState } from '@/contract/consent';
import { checkList, checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

const SNOOZE_MS = 3 * 24 * 3_600_000;

const document = (key: string, title: string, titleHi: string, effective: string): ConsentDocument => ({
  key,
  version: '3',
  title,
  titleHi,
  url: `https://zelmora.example/legal/${key}`,
  effectiveAt: moment(effective),
});

const documents = () => [
  document('terms', 'Terms of use', 'इस्तेमाल की शर्तें', '90d 10:00'),
  document('privacy', 'Privacy policy', 'प्राइवेसी पॉलिसी', '90d 10:00'),
  document('guidelines', 'Community guidelines', 'कम्युनिटी के नियम', '6d 10:00'),
  document('creator_agreement', 'Creator agreement', 'क्रिएटर एग्रीमेंट', '90d 10:00'),
];

/**
 * What is snoozed counts only until snoozedUntil, in milliseconds; 0 means nothing is put off.
 */
interface Kept {
  accepted: ConsentPair[];
  snoozed: ConsentPair[];
  snoozedUntil: number;
}

/** Who has not seen the newest version. */
const hasYetToRead: Partial<Record<string, string>> = { guidelines: personId('ramesh') };

const runsOne = ({ communities }: World, me: Person) =>
  communities.some(({ creatorId }) => creatorId === me.id);

/** The creator agreement is for those who start a community: the others accept it when they do. */
const consentsIn = keptFor((world: World) =>
  keptFor((me: Person): Kept => ({
    accepted: documents()
      .filter(({ key }) => (key === 'creator_agreement' ? runsOne(world, me) : hasYetToRead[key] !== me.id))
      .map(({ key, version }) => ({ key, version })),
    snoozed: [],
    snoozedUntil: 0,
  })),
);

/**
 * Key and version must both match, so a document with a new version is due again although an older
 * one was accepted.
 */
const holds = (list: ConsentPair[], { key, version }: ConsentPair) =>
  list.some((each) => each.key === key && each.version === version);

/**
 * Snoozing hides documents from due but does not count as accepting: requiredFrom goes by all that
 * is left, so it stays set even while due is empty.
 */
function stateOf(world: World, me: Person): ConsentState {
  const { accepted, snoozed, snoozedUntil } = consentsIn(world)(me);
  const left = documents().filter((each) => !holds(accepted, each));
  return {
    documents: documents(),
    accepted,
    due: Date.now() < snoozedUntil ? left.filter((each) => !holds(snoozed, each)) : left,
    requiredFrom: left.length ? moment('+24d') : null,
  };
}

const pairsIn = (body: object) =>
  checkList<ConsentPair>(body, 'documents').map((pair) => ({
    key: checkText(pair, 'key'),
    version: checkText(pair, 'version'),
  }));

on('GET /v1/me/consents', ({ world, me }) => stateOf(world, me));

on('POST /v1/me/consents', ({ world, me, body }) => {
  consentsIn(world)(me).accepted.push(...pairsIn(body));
  return stateOf(world, me);
});

on('POST /v1/me/consents/snooze', ({ world, me, body }) => {
  // A new snooze replaces the list and the end of the last one; assigning into the kept record
  // leaves accepted as it was.
  Object.assign(consentsIn(world)(me), { snoozed: pairsIn(body), snoozedUntil: Date.now() + SNOOZE_MS });
  return stateOf(world, me);
});
