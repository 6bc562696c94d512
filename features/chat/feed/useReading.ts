import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { groupsQuery } from '@/core/queries/groups';
import { changeGroupUnread } from '@/core/realtime/changeGroupUnread';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';

import { firstUnreadId } from './feedOrder';
import { groupReadOptions } from './groupReadOptions';

/** Busy chats tell the server only now and then how far they are read. */
const REPORT_MS = 1000;

interface Options {
  communityId: string;
  groupId: string;
  /** In the order of the chat. */
  rows: readonly GroupMessage[];
  /** The newest message that the server knows. */
  newestId?: string;
  /** The rows are no longer those of an earlier visit. */
  isFresh: boolean;
}

interface Line {
  groupId: string;
  /** How many messages were new, up to which one, when the chat opened. */
  unread: number;
  endId?: string;
  /** Null while the oldest of them is not loaded. */
  id: string | null;
}

/**
 * Marks a group read while its chat is in front, and gives the message above which the unread line stands. The line
 * is fixed when the chat opens: the count that it comes from is 0 a moment later.
 */
export function useReading({ communityId, groupId, rows, newestId, isFresh }: Options) {
  const client = useQueryClient();
  const isFocused = useScreenFocused();
  const { data: unread } = useQuery({
    ...groupsQuery(communityId),
    select: (groups) => groups.find(({ id }) => id === groupId)?.unreadCount,
  });
  const [line, setLine] = useState<Line | null>(null);
  const isFixed = line?.groupId === groupId;
  if (!isFixed && isFresh && unread !== undefined)
    setLine({ groupId, unread, endId: rows.at(-1)?.id, id: firstUnreadId(rows, unread) });
  if (isFixed && !line.id && line.unread > 0) {
    const read = rows.slice(0, rows.findLastIndex(({ id }) => id === line.endId) + 1);
    const id = firstUnreadId(read, line.unread);
    if (id) setLine({ ...line, id });
  }

  const { mutate } = useOptimisticMutation(
    groupReadOptions(client, communityId, groupId, (messageId: string) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/read', {
          params: { path: { communityId, groupId } },
          body: { messageId },
        }),
      ),
    ),
  );
  const reportedAt = useRef(0);
  const report = useEffectEvent((messageId: string) => {
    reportedAt.current = Date.now();
    mutate(messageId);
  });
  useEffect(() => {
    if (!isFixed || !isFocused || !newestId) return undefined;
    changeGroupUnread(client, communityId, groupId, 'read');
    const wait = Math.max(0, reportedAt.current + REPORT_MS - Date.now());
    const timer = setTimeout(() => report(newestId), wait);
    return () => clearTimeout(timer);
  }, [client, communityId, groupId, isFixed, isFocused, newestId]);

  return isFixed ? line.id : null;
}
