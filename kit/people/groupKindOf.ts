export type GroupKind = 'channel' | 'paid' | 'challenge' | 'private' | 'open';

interface GroupLike {
  type?: string | null;
  joinMode?: string | null;
  bookTo?: { eventKind?: string | null } | null;
}

/** What kind of group this is to someone who looks at a list. */
export function groupKindOf({ type, joinMode, bookTo }: GroupLike): GroupKind {
  if (type === 'broadcast') return 'channel';
  if (type === 'premium' || joinMode === 'payment') return 'paid';
  if (bookTo?.eventKind === 'challenge') return 'challenge';
  return type === 'private' || joinMode === 'approval' || joinMode === 'invite' ? 'private' : 'open';
}
