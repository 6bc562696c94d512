import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { EventRoom, EventRooms, RoomBody } from '@/contract/eventTools';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useStrings } from '@/core/locale/useStrings';
import { eventKey } from '@/core/queries/events';
import { onTopOf } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';
import { useMutation } from '@/core/writes/useMutation';
import { createEachOnce } from '@/features/selling/createOnce';
import { reportSaveFailure } from '@/features/studio/saveNotes';

import type { EventIds } from '../EventIds';
import { bodyOf } from './roomDraft';

const roomsKey = ({ communityId, eventId }: EventIds) =>
  typedKey<EventRooms>(eventKey(communityId, eventId), 'rooms');

interface Placing {
  ticketId: string;
  /** Null takes the guest out of their room at this stop. */
  roomId: string | null;
  stop: string | null;
}

/** An event's rooms and what is done with them. A failure says by itself why. */
export function useRooms(path: EventIds) {
  const client = useQueryClient();
  const { forms } = useStrings();
  const queryKey = roomsKey(path);
  const read = () =>
    answerOf(api.GET('/v1/communities/{communityId}/events/{eventId}/rooms', { params: { path } }));
  const query = useQuery({ queryKey, queryFn: read });
  const show = (edit: (rooms: EventRoom[]) => EventRoom[]) =>
    editAnswer(client, queryKey, ({ rooms }) => ({ rooms: edit(rooms) }));
  const [once] = useState(() => createEachOnce(async () => (await read()).rooms));
  const write = {
    networkMode: 'always',
    onError: (error: Error) => reportSaveFailure(error, forms),
    onSettled: () => void client.invalidateQueries({ queryKey }),
  } as const;
  const saveRoom = useMutation({
    ...write,
    async mutationFn({ opened, body }: { opened: EventRoom | null; body: RoomBody }) {
      if (!opened)
        return once({
          create: () =>
            answerOf(
              api.POST('/v1/communities/{communityId}/events/{eventId}/rooms', { params: { path }, body }),
            ),
          isIt: (room) => sameValue(bodyOf(room), body),
        });
      // A colleague may have changed another detail of the same room.
      const now = (await read()).rooms.find(({ id }) => id === opened.id) ?? opened;
      return answerOf(
        api.PATCH('/v1/communities/{communityId}/events/{eventId}/rooms/{roomId}', {
          params: { path: { ...path, roomId: opened.id } },
          body: onTopOf(bodyOf(now), { opened: bodyOf(opened), typed: body }),
        }),
      );
    },
    onSuccess: (saved) =>
      show((rooms) =>
        rooms.some(({ id }) => id === saved.id)
          ? rooms.map((room) => (room.id === saved.id ? saved : room))
          : [...rooms, saved],
      ),
  });
  const deleteRoom = useMutation({
    ...write,
    mutationFn: (roomId: string) =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/events/{eventId}/rooms/{roomId}', {
          params: { path: { ...path, roomId } },
        }),
      ),
    onSuccess: (_, roomId) => show((rooms) => rooms.filter(({ id }) => id !== roomId)),
  });
  const placeTicket = useMutation({
    ...write,
    mutationFn: ({ ticketId, roomId, stop }: Placing) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/room', {
          params: { path: { ...path, ticketId } },
          body: { roomId, ...(stop && { stop }) },
        }),
      ),
    onSuccess: ({ rooms }) => show(() => rooms),
  });
  return { query, saveRoom, deleteRoom, placeTicket };
}
