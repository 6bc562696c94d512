import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { groupsQuery } from '@/core/queries/groups';
import { feedKey } from '@/core/queries/keys';
import { changeGroupUnread } from '@/core/realtime/changeGroupUnread';
import { tellsOfChat } from '@/core/realtime/readAlerts';
import { useAlertsSeen } from '@/core/realtime/useAlertsSeen';
import { useInSight } from '@/core/realtime/useInSight';

import { firstUnreadId } from './feedOrder';
import { groupReadOptions } from './groupReadOptions';
import { isFresh, type Read, wasRead } from './isFresh';

/** Busy chats tell the server only now and then how far they are read. */
const REPORT_MS = 1000;

interface Options {
  communityId: string;
  groupId: string;
  /** In the order of the chat. */
  rows: readonly GroupMessage[];
  /** The newest message that the server knows. */
  newestId?: string;
  /** The read that brings the rows. */
  feed: Read;
}

interface Line {
  groupId: string;
  /** How many messages were new, up to which one, when the chat opened. */
  unread: number;
  endId?: string;
  /** Null while the oldest of them is not loaded. */
  id: string | null;
  /** It was not loaded when the chat opened. */
  isFar: boolean;
}

/** Nobody's own messages count as unread. */
const ofOthers = (rows: readonly GroupMessage[]) => rows.filter(({ author }) => !author.isMe);

/**
 * Marks a group read while its chat is in sight, and gives the message above which the unread line stands. The line
 * is fixed when the chat opens: the count that it comes from is 0 a moment later.
 */
export function useReading({ communityId, groupId, rows, newestId, feed }: Options) {
  const client = useQueryClient();
  const isInSight = useInSight();
  const listed = useQuery({
    ...groupsQuery(communityId),
    select: (groups) => groups.find(({ id }) => id === groupId),
  });
  const [line, setLine] = useState<Line | null>(null);
  const isFixed = line?.groupId === groupId;
  // A read that is under way may still bring another count.
  const group = isFresh(listed) && !listed.isFetching ? listed.data : undefined;
  const unread = group?.unreadCount;
  // A chat that was left a moment ago has not heard what its row has counted since.
  const isBehind = (group?.lastMessageAt ?? '') > (rows.at(-1)?.publishedAt ?? '');
  const areFresh = isBehind ? wasRead(feed) : isFresh(feed);
  const mustRead = !isFixed && isBehind && !areFresh && !feed.isFetching;
  useEffect(() => {
    if (mustRead) void client.invalidateQueries({ queryKey: feedKey(groupId), exact: true });
  }, [client, groupId, mustRead]);
  if (!isFixed && areFresh && unread !== undefined) {
    const id = firstUnreadId(ofOthers(rows), unread);
    setLine({ groupId, unread, endId: rows.at(-1)?.id, id, isFar: !id });
  }
  if (isFixed && !line.id && line.unread > 0) {
    const read = rows.slice(0, rows.findLastIndex(({ id }) => id === line.endId) + 1);
    const id = firstUnreadId(ofOthers(read), line.unread);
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
    if (!isFixed || !isInSight || !newestId) return undefined;
    const wait = Math.max(0, reportedAt.current + REPORT_MS - Date.now());
    // The report itself clears the count, and gives it back when it fails; one that waits must not let it flicker.
    if (wait) changeGroupUnread(client, communityId, groupId, 'read');
    const timer = setTimeout(() => report(newestId), wait);
    return () => clearTimeout(timer);
  }, [client, communityId, groupId, isFixed, isInSight, newestId]);

  useAlertsSeen(tellsOfChat(`/groups/${groupId}`), isFixed);

  const unreadId = isFixed ? line.id : null;
  return {
    unreadId,
    /** Where the chat opens. Whoever missed more than it had loaded is at its end by then, and stays there. */
    startId: line?.isFar ? null : unreadId,
    missed: isFixed ? line.unread : 0,
    /** False while the rows may lack what came since an earlier visit. */
    isRead: isFixed || (areFresh && !listed.isFetching),
  };
}
