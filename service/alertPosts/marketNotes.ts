import type { AlertOutcome, AlertPayload, MarketNote } from '@/contract/alertPosts';
import type { Place } from '../chat/messageView';
import { checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { hasCome } from '../frame/indiaDays';
import { asWritten, type Both } from '../frame/words';
import { formerlyIn } from '../money/bought';
import { notify } from '../people/notifications';
import { checkedCredentialsOf } from '../verification/storedCredentials';
import { groupMember, membershipOf } from '../world/access';
import { lastMomentOf } from '../world/lastMomentOf';
import type { Person } from '../world/Person';
import { isArchived, isSeenBy } from '../world/seenMessage';
import type { StoredGroup } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';

/*
 * What holds for market notes:
 *
 * 1. Only a registered analyst gives price levels.
 * 2. Its writer can correct a note until it has its result, and the team its result.
 * 3. Whoever reads a note hears how it ended, when its levels or its result are corrected, and when a call that still runs
 *    is removed.
 * 4. Whose paid time runs out before a note has ended follows it to its end, and so does who read it before it was moved.
 */

const alertOf = ({ payload }: Pick<StoredMessage, 'payload'>): AlertPayload => payload ?? {};

export function checkNote(note: MarketNote | undefined, writer: Person): MarketNote {
  const analyst = checkedCredentialsOf(writer).find(({ type }) => type === 'sebi_ra');
  const instrument = checkText(note, 'instrument', { max: 60 });
  const rationale = checkText(note, 'rationale', { max: 1000 });
  const levels = note?.levels ?? {};
  if (!analyst && Object.keys(levels).length > 0)
    refuse(403, 'alert.not_registered', 'Only people registered with SEBI can give price levels');
  return {
    ...note!,
    instrument,
    rationale,
    levels,
    educationOnly: !analyst,
    label: analyst && `SEBI RA ${analyst.number}`,
  };
}

/** What a note carries once it was corrected. */
export function correctedNote(message: StoredMessage, sent: StoredMessage['payload'], me: Person) {
  if (message.authorId !== me.id) refuse(403, 'message.not_yours', 'Only the author can change this');
  if (alertOf(message).outcome) refuse(409, 'alert.has_outcome', 'This note has its result already');
  const marketNote = checkNote(alertOf({ payload: sent }).marketNote, me);
  return { ...message.payload, title: marketNote.instrument, marketNote };
}

const figure = (value: number) => value.toLocaleString('en-IN', { maximumFractionDigits: 2 });

const LEVELS = [
  ['entry', { en: 'entry', hi: 'एंट्री' }],
  ['target', { en: 'target', hi: 'टारगेट' }],
  ['stopLoss', { en: 'stop loss', hi: 'स्टॉप लॉस' }],
] as const;

const VIEWS: Record<MarketNote['view'], Both[]> = {
  bullish: [{ en: 'bullish', hi: 'तेज़ी' }],
  bearish: [{ en: 'bearish', hi: 'मंदी' }],
  neutral: [],
};

/** What people act on. */
function callOf({ instrument, view, levels }: MarketNote): Both {
  const parts = LEVELS.flatMap(([name, { en, hi }]) => {
    const at = levels[name] && figure(levels[name]);
    return at ? [{ en: `${en} ${at}`, hi: `${hi} ${at}` }] : [];
  });
  const call = [asWritten(instrument), ...VIEWS[view], ...parts];
  return { en: call.map(({ en }) => en).join(', '), hi: call.map(({ hi }) => hi).join(', ') };
}

const corrected = ({ en, hi }: Both): Both => ({ en: `Corrected: ${en}`, hi: `सुधार: ${hi}` });

function outcomeWords({ result, exitPrice }: AlertOutcome): Both {
  if (result === 'target_hit') return { en: 'Target hit', hi: 'टारगेट पूरा' };
  if (result === 'stop_hit') return { en: 'Stop loss hit', hi: 'स्टॉप लॉस लगा' };
  const at = figure(Number(exitPrice));
  return { en: `Exited at ${at}`, hi: `${at} पर निकले` };
}

/** Who had read a note before it was moved to another group. */
export const readBefore = keptFor((_message: StoredMessage) => new Set<string>());

/** Was in the group when the note came, until their paid time ran out, or read it before it was moved there. */
export function followsNote(group: StoredGroup, message: StoredMessage, who: string) {
  const { kind, publishedAt } = message;
  if (kind !== 'market_note' || publishedAt === null) return false;
  const wasIn = formerlyIn(group).some(
    ({ personId, from, until }) => personId === who && from <= publishedAt && publishedAt < until,
  );
  return wasIn || readBefore(message).has(who);
}

const isMuted = (until?: string | null) => (until ?? '') > new Date().toISOString();

/** `isGone`: nobody can read it any more. */
function tellReaders(place: Place, message: StoredMessage, body: Both, isGone = false) {
  const { world, community, group } = place;
  if (!message.publishedAt) return;
  for (const person of world.people) {
    const member = groupMember(group, person.id);
    const reads = () =>
      isSeenBy(place, message, person) &&
      membershipOf(community, person.id) !== undefined &&
      (groupMember(group, person.id) !== undefined || followsNote(group, message, person.id));
    if (person.id === message.authorId || isMuted(member?.mutedUntil) || !reads()) continue;
    notify(world, person.id, {
      type: 'post.new',
      title: asWritten(community.name, String(message.payload?.title)),
      body: () => (isGone || reads() ? body : null),
      communityId: community.id,
      link: `/community/${community.id}${isGone ? '' : `/alerts/${message.id}`}`,
    });
  }
}

const REMOVED: Record<'down' | 'back', Both> = {
  down: {
    en: 'This market note was removed and no longer holds.',
    hi: 'यह मार्केट नोट हटा दिया गया है और अब लागू नहीं है।',
  },
  back: { en: 'This market note is back.', hi: 'यह मार्केट नोट फिर से लग गया है।' },
};

/** What people may hold shares by: neither over nor put away. */
function runningCall(message: StoredMessage) {
  const { marketNote, outcome } = alertOf(message);
  const isOver = outcome || hasCome(lastMomentOf(message)) || isArchived(message);
  return marketNote && !marketNote.educationOnly && !isOver ? callOf(marketNote).en : null;
}

/** A call that was posted twice goes on in the other post: nobody must sell because one of them went. */
export function tellFollowers(place: Place, message: StoredMessage, news: 'down' | 'back') {
  const call = runningCall(message);
  const stands = place.group.messages.some((each) => each !== message && runningCall(each) === call);
  if (call && !stands) tellReaders(place, message, REMOVED[news], news === 'down');
}

export function tellOfOutcome(place: Place, message: StoredMessage, before?: AlertOutcome) {
  const { outcome } = alertOf(message);
  if (!outcome) return;
  const words = outcomeWords(outcome);
  tellReaders(place, message, before ? corrected(words) : words);
}

/** Other words are no news. */
export function tellOfCorrection(place: Place, message: StoredMessage, before: StoredMessage['payload']) {
  const [was, now] = [alertOf({ payload: before }).marketNote, alertOf(message).marketNote];
  if (!was || !now || callOf(was).en === callOf(now).en) return;
  tellReaders(place, message, corrected(callOf(now)));
}
