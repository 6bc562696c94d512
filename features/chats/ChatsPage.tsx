import { type ReactNode, useState } from 'react';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { Logo } from '@/kit/marks/Logo';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { TabTop } from '@/kit/top/TabTop';
import { logoOf } from '@/shell/communities/communityLook';
import { ChatsSkeleton } from '@/shell/skeletons/ChatsSkeleton';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { ArchivedRow } from './ArchivedRow';
import { ChatList } from './ChatList';
import { type MyChat, myChats } from './myChats';
import type { useMyChats } from './useMyChats';

/** Everything, what was not read yet, or one community's groups by its id. */
type Filter = 'all' | 'unread' | (string & {});

const passes = (filter: Filter) => (chat: MyChat) =>
  filter === 'all' || (filter === 'unread' ? chat.group.unreadCount > 0 : chat.community.id === filter);

interface FiltersProps {
  communities: readonly MyCommunity[];
  value: Filter;
  onChange: (filter: Filter) => void;
}

function Filters({ communities, value, onChange }: FiltersProps) {
  const { tabPages } = useStrings().shell;
  const chip = (key: Filter, label: string, lead?: ReactNode) => (
    <Chip
      key={key}
      variant="filter"
      label={label}
      lead={lead}
      maxWidth={200}
      selected={value === key}
      onPress={() => onChange(value === key ? 'all' : key)}
    />
  );
  return (
    <ChipRow style={{ marginTop: 4, marginBottom: 12 }}>
      {chip('all', tabPages.everything)}
      {chip('unread', tabPages.unread)}
      {communities.length > 1
        ? communities.map((community) =>
            chip(
              community.id,
              community.name,
              <Logo uri={logoOf(community)} name={community.name} of={community} size={22} />,
            ),
          )
        : null}
    </ChipRow>
  );
}

interface ChatsPageProps extends ReturnType<typeof useMyChats> {
  archivedView: boolean;
  /** The group that stands beside the list. */
  open?: string | null;
  onOpen?: (chat: MyChat) => void;
}

/** My groups in one list, the newest message first. */
export function ChatsPage(props: ChatsPageProps) {
  const { chats, communities, byId, isPending, error, retry, archivedView, open, onOpen } = props;
  const { shell } = useStrings();
  const [filter, setFilter] = useState<Filter>('all');
  if (isPending) return <ChatsSkeleton />;

  const { tabPages } = shell;
  const shown = chats.filter(passes(filter));
  const inCommunities = communities.filter(({ id }) => chats.some(({ community }) => community.id === id));
  return (
    <TabScroll onRefresh={retry}>
      <TabTop title={archivedView ? tabPages.archived : shell.chats.title} />
      {chats.length > 0 && !archivedView ? (
        <Filters communities={inCommunities} value={filter} onChange={setFilter} />
      ) : null}
      {shown.length > 0 ? <ChatList mixed chats={shown} open={open} onOpen={onOpen} /> : null}
      {archivedView || filter !== 'all' ? null : (
        <ArchivedRow count={myChats(communities, byId, true).length} />
      )}
      {error ? <ReadFailed error={error} onRetry={retry} /> : null}
      {chats.length > 0 && !shown.length ? (
        <EmptyState kitIcon="check" tone="success" title={tabPages.noUnread} body={tabPages.noUnreadBody} />
      ) : null}
      {!chats.length && !error && archivedView ? (
        <EmptyState kitIcon="archive" title={tabPages.noArchived} body={tabPages.noArchivedBody} />
      ) : null}
      {!chats.length && !error && !archivedView ? <NoCommunities chats /> : null}
    </TabScroll>
  );
}
