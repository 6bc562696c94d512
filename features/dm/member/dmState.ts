import type { DmConversation, DmLane, DmSettings } from '@/contract/directMessage';
import { ApiError } from '@/core/api/ApiError';
import { stillMuted } from '@/features/moderation/mutedWhyOf';

/** What keeps a member from writing. */
export type DmState =
  | { is: 'left' | 'failed' | 'blocked' | 'paidOnly' | 'off' }
  | { is: 'muted'; until: string }
  | { is: 'groupsFirst'; why: string }
  | { is: 'used'; resetsAt: number | null };

const DAY_MS = 86_400_000;

/** A lane that the settings do not name is open. */
export const termsOf = (settings: Partial<DmSettings> | undefined) => ({
  freeOn: settings?.freeEnabled !== false,
  priorityOn: settings?.priorityEnabled !== false,
  cost: settings?.priorityCredits ?? 0,
  hours: settings?.replyWindowHours ?? 24,
});

/** The lane that was chosen, unless only the other one is open. */
export function laneOf(chosen: 'priority' | null, settings: Partial<DmSettings> | undefined): DmLane {
  const { freeOn, priorityOn } = termsOf(settings);
  return priorityOn && (chosen || !freeOn) ? 'priority' : 'free';
}

type Facts = Pick<
  DmConversation,
  'blocked' | 'mutedUntil' | 'whyNot' | 'hasLeft' | 'freeLeftToday' | 'freeSince'
> & {
  settings?: Partial<DmSettings>;
};

export function dmStateOf(
  chat: Facts | undefined,
  error: Error | null,
  lane: DmLane,
  now: number,
): DmState | null {
  // To try again could never help whoever has left.
  if (error instanceof ApiError && error.code === 'membership.required') return { is: 'left' };
  // A saved chat is still there to read.
  if (!chat) return error ? { is: 'failed' } : null;
  if (chat.hasLeft) return { is: 'left' };
  if (chat.blocked) return { is: 'blocked' };
  const until = stillMuted(chat.mutedUntil, now);
  if (until) return { is: 'muted', until };
  if (chat.whyNot)
    return chat.settings?.whoCanMessage === 'premium'
      ? { is: 'paidOnly' }
      : { is: 'groupsFirst', why: chat.whyNot };
  const { freeOn, priorityOn } = termsOf(chat.settings);
  if (!freeOn && !priorityOn) return { is: 'off' };
  if (chat.freeLeftToday !== 0 || lane === 'priority') return null;
  const resetsAt = chat.freeSince ? Date.parse(chat.freeSince) + DAY_MS : null;
  return resetsAt !== null && resetsAt <= now ? null : { is: 'used', resetsAt };
}

/** Whether a word in this chat arrives now, and costs nothing. */
export const writesFree = (chat: Facts, now: number) =>
  termsOf(chat.settings).freeOn && dmStateOf(chat, null, 'free', now) === null;
