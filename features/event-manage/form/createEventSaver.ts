import { LINK_EARLY_MS } from '@/contract/agreed/waits';
import type { Event } from '@/contract/event';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import { platformTime } from '@/core/clock/platformTime';
import { fetchManageEvents } from '@/core/queries/events';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { createItemSaver } from '@/features/selling/createItemSaver';
import { createOnce } from '@/features/selling/createOnce';
import { dropHeldJson, holdJson } from '@/features/selling/heldPrices';
import { forgetToPublish, publishLater } from '@/features/selling/publishLater';
import { isUnverifiedError } from '@/features/selling/sellGate';

import { changeEvent, createEvent, publishEvent, readEvent } from '../eventCalls';
import { hasNumber, wholeOf } from '../fields/typedNumbers';
import { createBody, eventBody, staysUnlimited, withoutPrices } from './eventBody';
import { type EventValues, type HeldPrices, storedKind, textsOf, valuesOf } from './eventValues';
import { onTopOfEvent } from './onTopOfEvent';

export interface EventSave {
  mode: 'publish' | 'draft';
  values: EventValues;
  /** Of a new event. */
  picks: readonly IncludedGroupPick[];
  holdsPrice: boolean;
  /** What a stored event said when these words were begun: it may have been before the app was ended. */
  over?: EventValues;
}

export interface SavedEvent {
  event: Event;
  /** It cannot go on sale until the creator is verified. */
  held: boolean;
}

interface Progress {
  /** As soon as the platform has the event, also when a later step fails. */
  onStored: (event: Event) => void;
  onAttached: () => void;
}

/** A form keeps one for as long as it is open. `opened` is the event that it started from. */
export function createEventSaver(communityId: string, opened: Event | null, progress: Progress) {
  const saveNew = createItemSaver<Event>(communityId);
  const once = createOnce(() => fetchManageEvents(communityId));
  const othersFirst = createOthersFirst();
  let filled = opened && valuesOf(opened, null);

  return async ({ mode, values, picks, holdsPrice, over }: EventSave): Promise<SavedEvent> => {
    const held = holdsPrice && !values.free;
    let newest: Event | undefined;

    function bodyOf(sent: EventValues, now: Event | null) {
      const body = eventBody(sent, now);
      // A draft's empty price goes as 0, which must not pass for free; its empty seats go as 1, and are asked with it.
      const priceWaits =
        held ||
        (!staysUnlimited(sent, now) && wholeOf(sent.seats) < 1) ||
        (!sent.free && sent.tiers.some(({ price }) => !hasNumber(price)));
      return { ...(held ? withoutPrices(body) : body), priceWaits };
    }

    async function stored(event: Event) {
      newest = event;
      filled = values;
      progress.onStored(event);
      const { tiers, deposit, depositAmount, instalments } = values;
      const prices: HeldPrices = { tiers, deposit, depositAmount, instalments };
      await (held ? holdJson('event', event.id, prices) : dropHeldJson('event', event.id));
      if (held && mode === 'publish') await publishLater({ kind: 'event', id: event.id, communityId });
      else await forgetToPublish('event', event.id);
      return event;
    }
    async function change({ id }: Event) {
      const now = await readEvent(communityId, id);
      const began = (opened && over) || filled;
      if (began)
        othersFirst(textsOf(valuesOf(now, null)), { opened: textsOf(began), typed: textsOf(values) });
      const sent = filled ? onTopOfEvent(now, filled, values) : values;
      const kind = storedKind(sent.kind);
      const isOther = now.status === 'draft' && kind !== now.kind;
      const body = bodyOf(sent, now);
      // What stands already isn't sent again: a colleague's save may still arrive before this one.
      // A draft may have its parts before its price, when its form takes it for free.
      const { priceWaits, depositPaise, instalmentDueAts } = now;
      const stands = { ...eventBody(valuesOf(now, null), now), priceWaits, depositPaise, instalmentDueAts };
      const changes = changedFields({ opened: stands, typed: body });
      // Guests who see the old link already would wait there alone.
      const isSeen = now.status === 'published' && Date.parse(now.startsAt) - LINK_EARLY_MS <= platformTime();
      const tellHolders =
        (isSeen && body.meetingUrl !== undefined && body.meetingUrl !== now.meetingUrl) || undefined;
      const tiersSeen = changes.tiers && stands.tiers;
      const patch = { ...changes, tiersSeen, ...(isOther && { kind }), tellHolders };
      return stored(await changeEvent(communityId, id, patch));
    }
    if (opened) return { event: await change(opened), held };

    const { title, startsAt, endsAt, location, description } = eventBody(values, null);
    const told = { title, startsAt, endsAt, location, description };
    const create = () =>
      once({
        create: () => createEvent(communityId, createBody(bodyOf(values, null), values)).then(stored),
        isIt: (made) => made.status === 'draft' && says(made, told),
        change,
      });
    const first = await saveNew({ create, change, picks });
    progress.onAttached();
    const event = newest ?? first;
    if (mode === 'draft' || held || event.status !== 'draft') return { event, held };
    return publishEvent(communityId, event.id).then(
      (published) => ({ event: published, held: false }),
      (error: unknown) => {
        if (!isUnverifiedError(error)) throw error;
        return { event, held: true };
      },
    );
  };
}
