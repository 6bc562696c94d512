import type { AlertOutcome, AlertPayload, MarketNote } from '@/contract/alertPosts';
import type { Place } from '../chat/messageView';
import { checkText } from '../frame/checkField';
import { refuse } from '../frame/Refusal';
import { asWritten, type Both } from '../frame/words';
import { formerlyIn } from '../money/bought';
import { notify } from '../people/notifications';
import { checkedCredentialsOf } from '../verification/storedCredentials';
import { groupMember, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import { isSeenBy } from '../world/seenMessage';
import type { StoredGroup } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';

/*
 * What holds for market notes:
 *
 * 1. Only a registered analyst gives price levels.
 * 2. Its writer can correct a note until it has its result, and the team its result.
 * 3. Whoever reads a note hears how it ended, and when its levels or its result are corrected.
 * 4. Whose paid time runs out before a note has ended follows it to its end.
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

/** Was in the group when the note came, until their paid time ran out. */
export const followsNote = (group: StoredGroup, { kind, publishedAt }: StoredMessage, who: string) =>
  kind === 'market_note' &&
  publishedAt !== null &&
  formerlyIn(group).some(
    ({ personId, from, until }) => personId === who && from <= publishedAt && publishedAt < until,
  );

const isMuted = (until?: string | null) => (until ?? '') > new Date().toISOString();

function tellReaders(place: Place, message: StoredMessage, body: Both) {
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
      body: () => (reads() ? body : null),
      communityId: community.id,
      link: `/community/${community.id}/alerts/${message.id}`,
    });
  }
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
