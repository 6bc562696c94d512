import type { Tournament, TournamentChange, TournamentStatus } from '@/contract/tournaments';

export interface RunText {
  status: TournamentStatus;
  reason: string;
  streamUrl: string;
  roomId: string;
  password: string;
  /** The text of a date-and-time field. */
  revealAt: string;
}

interface Readers {
  linkToSave: (text: string) => string | null;
  parseLocalDateTime: (text: string) => string | null;
}

/** Only what was set: the rest stays as it is. */
export function runChange(
  t: Tournament,
  { status, reason, streamUrl, roomId, password, revealAt }: RunText,
  { linkToSave, parseLocalDateTime }: Readers,
): TournamentChange {
  const cancels = status === 'cancelled' && t.status !== 'cancelled';
  const reveal = parseLocalDateTime(revealAt);
  return {
    ...(status !== t.status && { status }),
    ...(cancels && reason.trim() && { cancelReason: reason.trim() }),
    ...(streamUrl.trim() !== (t.streamUrl ?? '') && { streamUrl: linkToSave(streamUrl) }),
    ...(roomId.trim() && password.trim() && { room: { roomId: roomId.trim(), password: password.trim() } }),
    ...(reveal && reveal !== t.revealAt && { revealAt: reveal }),
  };
}

/** Half a room helps no squad: it stays in its field, and the creator hears of it. */
export const unsetParts = ({ roomId, password }: Pick<RunText, 'roomId' | 'password'>) => {
  if (Boolean(roomId.trim()) === Boolean(password.trim())) return null;
  return roomId.trim() ? ('password' as const) : ('roomId' as const);
};
