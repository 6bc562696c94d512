import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { SocialQueueStatus } from '@/contract/social';
import { useStrings } from '@/core/locale/useStrings';
import { socialQueueQuery } from '@/core/queries/social';
import { ManagePage } from '@/features/studio/ManagePage';
import { Segmented } from '@/kit/choices/Segmented';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { QueueItem } from './QueueItem';
import { useDecide } from './useDecide';

const TABS: readonly SocialQueueStatus[] = ['waiting', 'posted', 'skipped'];

/** What the rules have taken from the groups: each post goes out or is skipped. */
export function SocialQueue({ communityId }: { communityId: string }) {
  const { socialPosts: words, final1121Manage } = useStrings();
  return (
    <ManagePage
      section={final1121Manage.sections.content}
      title={words.queue}
      purpose={words.queuePurpose}
      communityId={communityId}
    >
      <Queue communityId={communityId} />
    </ManagePage>
  );
}

function Queue({ communityId }: { communityId: string }) {
  const words = useStrings().socialPosts;
  const [tab, setTab] = useState<SocialQueueStatus>('waiting');
  const list = useQuery(socialQueueQuery(communityId, tab));
  const counts = useQuery(socialQueueQuery(communityId, 'waiting')).data?.counts;
  const decide = useDecide(communityId);
  const items = list.data?.items ?? [];
  return (
    <Stack>
      <Segmented
        options={TABS.map((key) => ({ key, label: words.tabs[key], count: counts?.[key] }))}
        value={tab}
        onChange={setTab}
        label={words.queue}
      />
      <FirstRows key={tab} rows={items}>
        {(shown) => (
          <Stack>
            {shown.map((item) => (
              <QueueItem
                key={item.id}
                item={item}
                onDecide={(status) => decide.mutate({ itemId: item.id, status })}
              />
            ))}
          </Stack>
        )}
      </FirstRows>
      {items.length ? null : (
        <ListState
          query={list}
          empty={
            <EmptyState
              kitIcon="globe"
              title={words.empty[tab]}
              body={tab === 'waiting' ? words.emptyBody : null}
            />
          }
        />
      )}
    </Stack>
  );
}
