import type { Group } from '@/contract/group';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { RowEnd } from '@/kit/rows/RowEnd';
import { MetaRuns } from './MetaRuns';

const isMuted = ({ mutedUntil }: Group) => !!mutedUntil && Date.parse(mutedUntil) > Date.now();

/** What a group's row says of its newest message, and of those not yet read. */
export function useLastWords(group: Group) {
  const { shell, chatMedia } = useStrings();
  const { lastMessageAt, lastMessageAuthor, lastMessageFromMe, lastMessagePreview, unreadCount } = group;
  const preview = localPreview(lastMessagePreview, chatMedia);
  const author = lastMessageFromMe
    ? shell.chats.you
    : lastMessageAuthor && shell.chats.said(lastMessageAuthor);
  return {
    meta: preview ? (
      <MetaRuns lead={author} rest={preview} />
    ) : (
      (group.description ?? shell.tabPages.writeFirst)
    ),
    right: (
      <RowEnd
        time={lastMessageAt ? chatTime(lastMessageAt) : null}
        count={unreadCount}
        muted={isMuted(group)}
      />
    ),
    unread: unreadCount > 0,
  };
}
