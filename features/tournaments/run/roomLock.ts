import type { Tournament } from '@/contract/tournaments';

type RoomLine = 'roomOpen' | 'roomOpensAt' | 'roomForSquads' | 'roomNotSetStaff' | 'roomNotSet';

export interface RoomLock {
  isOpen: boolean;
  /** The text that tells how it stands. */
  line: RoomLine;
  opensAt: string;
}

/** Time never holds the room back from those who run the tournament. */
export function roomLock(
  t: Pick<Tournament, 'roomReady' | 'mySquad' | 'revealAt' | 'startsAt'>,
  staff: boolean,
  now: number,
): RoomLock {
  const opensAt = t.revealAt ?? t.startsAt;
  if (!t.roomReady) return { isOpen: false, line: staff ? 'roomNotSetStaff' : 'roomNotSet', opensAt };
  if (staff) return { isOpen: true, line: 'roomOpen', opensAt };
  if (!t.mySquad) return { isOpen: false, line: 'roomForSquads', opensAt };
  const isOpen = now >= Date.parse(opensAt);
  return { isOpen, line: isOpen ? 'roomOpen' : 'roomOpensAt', opensAt };
}
