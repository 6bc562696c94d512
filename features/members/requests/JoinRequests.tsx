/*
 * Lists the pending requests to join a community's groups, with chips to narrow them to one group.
 * Each render derives everything from the query: pending ones, then their groups, then the chosen
 * group in order of time, then the first few of those. State holds just the chosen chip and how
 * many cards may show. Decisions and calls go out through two mutations that all cards share.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { accessRequestsQuery } from '@/core/queries/studio';
import { useScreenPoll } from '@/core/realtime/polling';
import { useAskForCall } from '@/features/moderation/acts/useAskForCall';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { CreatorFilterChips } from '@/kit/creatorTools/CreatorFilterChips';
import { Stack } from '@/kit/page/Stack';
import { StillRows } from '@/kit/press/StillRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';

import { RequestCard } from './RequestCard';
import { useDecideRequests } from './useDecideRequests';

const ALL = 'all';
/** What colleagues decide makes no news. */
const POLL_MS = 30_000;
/** After a reel that went around, hundreds ask: a phone would stand still over all of them. */
const AT_ONCE = 30;

/** Everybody who asks to be let into a group, the longest waiting first. */
export function JoinRequests({ communityId }: { communityId: string }) {
  const { members: words, p17Members, common } = useStrings();
  const now = useNow();
  // The list is asked for again on each mount, even if the cache is fresh, and then on a timer,
  // because other people can settle the same requests.
  const query = useQuery({
    ...accessRequestsQuery(communityId),
    refetchOnMount: 'always',
    refetchInterval: useScreenPoll(POLL_MS),
  });
  const decide = useDecideRequests(communityId);
  // One mutation serves all cards, so while a call is being asked for, the call button is disabled
  // on each of them.
  const call = useAskForCall(communityId);
  const [chosen, choose] = useState(ALL);
  const [most, setMost] = useState(AT_ONCE);

  const waiting = (query.data ?? []).filter(({ status }) => status === 'pending');
  // The Map leaves one entry per group id, in the order in which the groups first appear. A single
  // group needs no chips, so they show from two upwards.
  const groups = [...new Map(waiting.map(({ groupId, groupName }) => [groupId, groupName]))];
  // The chosen group disappears from groups once its last request is settled. The page then shows
  // everybody and marks the chip for all, instead of standing empty. The choice itself is kept, so
  // the group is selected again if a new request for it arrives.
  const isThere = groups.some(([id]) => id === chosen);
  // filter has already made a new array and toSorted makes another, so the cached answer keeps its
  // own order.
  const asking = waiting
    .filter(({ groupId }) => !isThere || groupId === chosen)
    .toSorted((a, b) => byText(a.createdAt, b.createdAt));
  // Grows by 30 with each press of the button. With 70 waiting, 30 show, then 60, then all 70, and
  // the button goes because 70 is not more than 90. Choosing another chip does not set it back.
  const shown = asking.slice(0, most);
  return (
    <ManagePage title={words.requests} communityId={communityId}>
      <Stack>
        {groups.length > 1 ? (
          <CreatorFilterChips
            options={[
              { key: ALL, label: p17Members.requests.all, count: waiting.length },
              ...groups.map(([key, label]) => ({
                key,
                label,
                count: waiting.filter(({ groupId }) => groupId === key).length,
              })),
            ]}
            value={isThere ? chosen : ALL}
            onChange={choose}
          />
        ) : null}
        {shown.length ? (
          <StillRows rows={shown.map(({ id }) => id)}>
            <Stack>
              {shown.map((request) => (
                <RequestCard
                  key={request.id}
                  {...{ request, now }}
                  isCalling={call.isPending}
                  onCall={() => call.mutate(request)}
                  onDecide={(approve) => decide.mutate({ request, approve })}
                />
              ))}
            </Stack>
          </StillRows>
        ) : (
          <ListState
            query={query}
            empty={<EmptyState kitIcon="users" title={words.noRequests} body={words.noRequestsBody} />}
          />
        )}
        {asking.length > most ? (
          <Button variant="quiet" title={common.more} onPress={() => setMost(most + AT_ONCE)} />
        ) : null}
      </Stack>
    </ManagePage>
  );
}
