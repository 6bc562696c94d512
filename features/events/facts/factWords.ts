import type { Address } from '@/contract/address';
import type { Event, EventKind } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

import { dayLabel } from '../eventWhen';

type Texts = Pick<Strings, 'eventsMore'>;
type Recorded = Pick<Event, 'hasRecording' | 'recordingUntil' | 'recordingDays' | 'recordingBy'>;

/** "GST" stays as it is. */
const lowerFirst = (text: string) =>
  text.replace(/^\p{Lu}(?=\p{Ll}|\s|$)/u, (letter) => letter.toLowerCase());

export function recordingLine(event: Recorded, { eventsMore: words }: Texts, now: number) {
  const { hasRecording, recordingUntil, recordingDays, recordingBy } = event;
  if (hasRecording) {
    if (!recordingUntil) return null;
    const day = shortDate(recordingUntil);
    return Date.parse(recordingUntil) <= now
      ? { title: words.recordingClosed(day), meta: words.recordingClosedMeta }
      : { title: words.recordingUntil(day), meta: words.recordingForMeta(recordingDays ?? 0) };
  }
  const comes = recordingBy ? words.recordingBy(dayLabel(recordingBy)) : null;
  if (recordingDays)
    return { title: words.recordingFor(recordingDays), meta: comes ?? words.recordingForMeta(recordingDays) };
  return comes ? { title: comes, meta: '' } : null;
}

export const kitMeaning = (kitNote: string | null | undefined, { eventsMore }: Texts) =>
  eventsMore.kitMeans(kitNote ? lowerFirst(kitNote) : null);

/** What my ticket, or a new one, gets of the kit. */
export function kitLine(event: Event, strings: Texts) {
  const { kitIncluded, kitClosed, kitNote, kitShipBy, myTicket, tiers } = event;
  const words = strings.eventsMore;
  if (!kitIncluded) return null;
  const shipDay = kitShipBy && dayLabel(kitShipBy);
  if (myTicket?.kitNotIncluded) return { title: words.kitNotIncluded, meta: words.kitNotOnTicket };
  if (!myTicket && kitClosed)
    return { title: words.kitNotIncluded, meta: words.kitClosedRow(kitClosed, shipDay) };
  const meaning = kitMeaning(kitNote, strings);
  const sentence = meaning.charAt(0).toUpperCase() + meaning.slice(1);
  // Nobody expects a parcel with the other tickets.
  const tier = !myTicket && tiers.some(({ kit }) => !kit) && tiers.find(({ kit }) => kit);
  const title = dotted(words.kitIncluded, tier && tier.name);
  return { title, meta: shipDay ? `${sentence} ${words.kitShipBy(shipDay)}` : sentence };
}

/** "Meals, travel, stay" */
export const notIncludedLine = (items: readonly string[]) =>
  items.map((item, at) => (at === 0 ? item : lowerFirst(item))).join(', ');

/** A courier also needs a number to call. */
export const kitAddressReady = (address: Address, isReady: (address: Address) => boolean) =>
  isReady(address) && (address.phone ?? '').replace(/\D/g, '').length >= 8;

export const eventRowIcon = (kind: EventKind) =>
  kind === 'online'
    ? ({ icon: 'video', art: 'violet' } as const)
    : ({ icon: 'mappin', art: 'teal' } as const);
