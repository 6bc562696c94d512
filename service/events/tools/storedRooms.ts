import type { RoomBody } from '@/contract/eventTools';
import { demoId } from '../../frame/ids';
import { keptFor } from '../../frame/keptFor';
import { inDays } from '../../frame/indiaDays';
import type { StoredEvent } from '../StoredEvent';

export interface StoredRoom extends RoomBody {
  id: string;
  /** May still name tickets that have ended. */
  ticketIds: string[];
}

/** Guests are told by their place among the tickets. */
const TREK: [stop: string, ahead: number, name: string, kind: string, beds: number, guests: number[]][] = [
  ['Anjaneri', 20, 'Farm stay, loft', 'Dormitory', 4, [1, 2, 3, 4]],
  ['Anjaneri', 20, 'Farm stay, garden room', 'Triple share', 3, [0, 5]],
  ['Anjaneri', 20, 'Farm stay, cottage', 'Single', 1, [7]],
  ['Trimbak', 21, 'Lodge, room 4', 'Dormitory', 6, [1, 2, 3, 4, 6]],
  ['Trimbak', 21, 'Lodge, room 5', 'Twin share', 2, []],
];

export const roomsOf = keptFor((event: StoredEvent): StoredRoom[] =>
  event.id === demoId('event riverside monsoon-trek')
    ? TREK.map(([stop, ahead, name, kind, beds, guests]) => ({
        id: demoId(`room ${name}`),
        name,
        kind,
        beds,
        note: null,
        stop,
        firstNight: inDays(ahead),
        lastNight: inDays(ahead),
        ticketIds: guests.flatMap((at) => event.tickets[at]?.id ?? []),
      }))
    : [],
);
