/*
 * Turns a group into the parts its row needs: the line under the title, the time with count and
 * mute mark, and whether anything is unread. The hook returns elements and a flag, and leaves the
 * row itself to the caller.
 */
import type { Group } from '@/contract/group';
import { useDay, useTimely } from '@/core/clock/useTimely';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { RowEnd } from '@/kit/rows/RowEnd';
import { MetaRuns } from './MetaRuns';

/**
 * A missing date means not muted, and so does one that cannot be parsed, since NaN > now is false.
 * At the very moment of mutedUntil the mute is over.
 */
const isMuted = ({ mutedUntil }: Group, now: number) => !!mutedUntil && Date.parse(mutedUntil) > now;

/** What a group's row says of its newest message, and of those not yet read. */
export function useLastWords(group: Group) {
  const { shell, chatMedia } = useStrings();
  const day = useDay();
  // A mute runs out by the clock, without any change to the group, so the test is handed over as a
  // function of now.
  const muted = useTimely((now) => isMuted(group, now));
  const { lastMessageAt, lastMessageAuthor, lastMessageFromMe, lastMessagePreview, unreadCount } = group;
  const preview = localPreview(lastMessagePreview, chatMedia);
  // With no author known this stays empty, and MetaRuns then draws the preview without a lead.
  const author = lastMessageFromMe
    ? shell.chats.you
    : lastMessageAuthor && shell.chats.said(lastMessageAuthor);
  // Without a preview the description steps in, and writeFirst only when that is null or
  // undefined: an empty description stays empty.
  return {
    meta: preview ? (
      <MetaRuns lead={author} rest={preview} />
    ) : (
      (group.description ?? shell.tabPages.writeFirst)
    ),
    right: (
      <RowEnd
        time={lastMessageAt ? chatTime(lastMessageAt, undefined, day) : null}
        count={unreadCount}
        muted={muted}
      />
    ),
    unread: unreadCount > 0,
  };
}
