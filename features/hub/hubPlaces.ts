import type { Event } from '@/contract/event';
import { filled, seatsLeftToShow } from '@/core/format/seats';
import type { IconName } from '@/kit/icons/glyphNames';
import type { Strings } from '@/strings/Strings';

import { placeIcon } from './cards/placeLooks';
import type { HubData, MainPlace } from './HubData';

export const HUB_ORDER: readonly MainPlace[] = ['learn', 'shop', 'one', 'events', 'challenges'];

export interface HubPlace {
  key: MainPlace;
  icon: IconName;
  label: string;
  line: string;
  empty: boolean;
  /** The share of the next event's seats that are taken, once few are left. */
  bar: number | null;
}

export function hasAny(place: MainPlace, data: HubData) {
  switch (place) {
    case 'learn':
      return data.courseCount > 0;
    case 'shop':
      return data.products.length > 0;
    case 'one':
      return data.calls.length > 0 || (data.creator ? data.callTypes.length > 0 : data.canBook);
    case 'events':
      return data.upcoming.length + data.myTickets.length + data.past.length > 0;
    case 'challenges':
      return data.challenges.length > 0;
  }
}

type Texts = Pick<Strings, 'hub' | 'events'>;

function callsLine({ creator, calls, callTypes }: HubData, { hub }: Texts) {
  const [first] = callTypes;
  if (creator) return first ? `${hub.sessionTypes(callTypes.length)} · ${first.title}` : '';
  if (calls.length > 0) return hub.booked(calls.length);
  return first ? `${first.title} · ${hub.minutes(first.durationMinutes)}` : hub.bookCall;
}

function challengesLine({ challenges, running, live }: HubData, { hub }: Texts) {
  const lead = running[0] ?? challenges[0];
  const notLive = running.length > 0 ? hub.soon(running.length) : hub.challenges(challenges.length);
  const words = live.length > 0 ? hub.live(live.length) : notLive;
  return lead ? `${words} · ${lead.title}` : words;
}

const LINES: Record<MainPlace, (data: HubData, strings: Texts) => string> = {
  learn: ({ courseCount }, { hub }) => hub.courses(courseCount),
  shop: ({ products }, { hub }) => hub.items(products.length),
  one: callsLine,
  events: ({ upcoming }, { hub, events }) =>
    upcoming.length > 0 ? hub.comingUp(upcoming.length) : events.myTickets,
  challenges: challengesLine,
};

function seatBar(event: Event | undefined) {
  const left = event ? seatsLeftToShow(event) : null;
  return event?.seats && left && left > 0 && left <= event.seats / 2 ? filled(event) : null;
}

export const hubPlaces = (data: HubData, strings: Texts): HubPlace[] =>
  HUB_ORDER.map((key) => {
    const { hub } = strings;
    const empty = !hasAny(key, data);
    return {
      key,
      icon: placeIcon(key),
      label: hub.tiles[key],
      line: empty ? (data.creator ? hub.grow : hub.memberEmpty)[key].title : LINES[key](data, strings),
      empty,
      bar: key === 'events' ? seatBar(data.upcoming[0]) : null,
    };
  });
