import { useQuery, useQueryClient } from '@tanstack/react-query';

import { useMyInboxes } from '@/core/communities/useMyInboxes';
import { useMyDmThreads } from '@/core/communities/useMyDmThreads';
import { byText } from '@/core/format/byText';
import { archivedChatsQuery } from '@/core/queries/archivedChats';
import { inboxListKey } from '@/core/queries/keys';

import { isSameChat } from './archive/useArchive';
import { type ChatItem, dmItem, groupItem, memberItem } from './ChatItem';
import type { ChatsChoice } from './list/chatEntries';
import { useInboxes } from './useInboxes';
import { useMyChats } from './useMyChats';

/** All my conversations, the newest first. */
export function useChats(choice: ChatsChoice) {
  const client = useQueryClient();
  const mine = useMyChats();
  const { communities, byId } = mine;
  const running = useMyInboxes();
  const inboxes = useInboxes(running, choice);
  const direct = useMyDmThreads();
  const archive = useQuery(archivedChatsQuery());

  const items = [
    ...inboxes.threads.filter(({ lastMessage }) => lastMessage).map((one) => memberItem(one, communities)),
    ...(direct.data ?? []).map((dm) => dmItem(dm, communities)),
    ...mine.chats.map(({ community, group }) => groupItem(community, group)),
  ].toSorted((a, b) => byText(b.at, a.at));
  const archived = archive.data;
  const isLacking = archived?.some(
    ({ kind, subjectId }) => kind === 'member' && !inboxes.threads.some(({ id }) => id === subjectId),
  );
  const isArchived = ({ arch }: ChatItem) => archived?.some((key) => isSameChat(key, arch)) ?? false;

  /** A link may also lead to a group that is not in my list: a closed one, or one that I read as the team. */
  const find = (key: string) =>
    items.find((item) => item.key === key) ??
    communities.flatMap((community) =>
      (byId[community.id] ?? []).flatMap((group) =>
        `g:${group.id}` === key ? groupItem(community, group) : [],
      ),
    )[0];

  function readAgain() {
    mine.retry();
    void direct.refetch();
    void archive.refetch();
    for (const { id } of running) void client.invalidateQueries({ queryKey: inboxListKey(id) });
  }

  return {
    communities,
    running,
    live: items.filter((item) => !isArchived(item)),
    archived: items.filter(isArchived),
    /** Some of the archive lies further down in an inbox. */
    lacksArchived: Boolean(isLacking) && inboxes.older.hasMore,
    totals: inboxes.totals,
    older: inboxes.older,
    chosen: inboxes.chosen,
    loading: mine.isPending || direct.isPending || archive.isPending || inboxes.loading,
    /** A part of the list was never read. */
    error: mine.error ?? inboxes.error ?? [direct, archive].find(({ data }) => !data)?.error ?? null,
    /** The newest read of a part has failed: what is listed may stand, but an empty list may be untrue. */
    outdated: inboxes.outdated ?? direct.error,
    find,
    readAgain,
  };
}

export type Chats = ReturnType<typeof useChats>;
