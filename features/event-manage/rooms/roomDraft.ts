import type { RoomBody } from '@/contract/eventTools';

/** A room as it is typed. */
export type RoomDraft = Record<keyof RoomBody, string>;

export const draftOf = (room: Partial<RoomBody> = {}): RoomDraft => ({
  name: room.name ?? '',
  kind: room.kind ?? '',
  beds: String(room.beds ?? 2),
  note: room.note ?? '',
  stop: room.stop ?? '',
  firstNight: room.firstNight ?? '',
  lastNight: room.lastNight ?? '',
});

/** A stored room as its form would send it. */
export const bodyOf = (room: RoomBody) => roomBody(draftOf(room), room.name);

export function roomBody(draft: RoomDraft, usualName: string): RoomBody {
  const stop = draft.stop.trim() || null;
  return {
    name: draft.name.trim() || usualName,
    kind: draft.kind.trim() || null,
    beds: Math.min(30, Math.max(1, Math.round(Number(draft.beds)) || 1)),
    note: draft.note.trim() || null,
    stop,
    firstNight: (stop && draft.firstNight) || null,
    lastNight: (stop && draft.lastNight) || null,
  };
}
