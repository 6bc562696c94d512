/*
 * Splits one query's list of join requests into a waiting and a decided pile and lets the reader
 * switch between them. Both piles are worked out anew on each render from the same query data, so
 * a request whose status changes there moves across by itself; only the chosen segment is local
 * state. Rows pass through FirstRows to one ApplicationCard per request. With no rows to show,
 * ListState gets the query, a skeleton and an empty text instead.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { groupRequestsAllQuery } from '@/core/queries/members';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { StillRows } from '@/kit/press/StillRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { BoldRuns } from '@/kit/text/BoldRuns';

import { GroupFrame } from '../GroupFrame';
import { ApplicationCard } from './ApplicationCard';

interface MastermindApplicationsProps {
  communityId: string;
  communityName: string;
  group: Pick<Group, 'id' | 'name'>;
}

/** Who has applied to a group, for those who decide. */
export function MastermindApplications({ communityId, communityName, group }: MastermindApplicationsProps) {
  const words = useStrings().nicheB.mastermind;
  const requests = useQuery(groupRequestsAllQuery(communityId, group.id));
  const [segment, setSegment] = useState<'new' | 'decided'>('new');
  // Before the first answer this is an empty list, so the ListState branch is shown and gets the
  // query itself.
  const all = requests.data ?? [];
  // Every status other than 'pending' counts as decided, so the two filters leave no request out.
  // Waiting keeps the query's order, decided is turned round: a, b, c is shown as c, b, a.
  const waiting = all.filter(({ status }) => status === 'pending');
  // Whoever waits longest comes first, but of years of decisions the last ones.
  const shown = segment === 'new' ? waiting : all.filter(({ status }) => status !== 'pending').toReversed();
  // The tab's count comes from `waiting`, so it stays right while the decided tab is open. The
  // segment as key mounts FirstRows afresh on a switch.
  return (
    <GroupFrame title={words.applications} sub={words.formCrumb(group.name, communityName)}>
      <Segmented
        label={words.applications}
        options={[
          { key: 'new', label: words.tabNew(waiting.length) },
          { key: 'decided', label: words.tabDecided },
        ]}
        value={segment}
        onChange={setSegment}
      />
      {shown.length > 0 ? (
        <FirstRows key={segment} rows={shown}>
          {(rows) => (
            <Stack>
              {rows.map((request) => (
                <StillRows key={request.id} rows={rows.map(({ id }) => id)}>
                  <ApplicationCard communityId={communityId} groupId={group.id} request={request} />
                </StillRows>
              ))}
            </Stack>
          )}
        </FirstRows>
      ) : (
        <ListState
          query={requests}
          skeleton={<SkeletonList variant="message" count={2} />}
          empty={
            <EmptyState
              kitIcon="users"
              title={segment === 'new' ? words.noneNew : words.noneDecided}
              body={words.noneBody}
            />
          }
        />
      )}
      <Note kitIcon="info" text={<BoldRuns boldEven parts={words.acceptNote} />} />
    </GroupFrame>
  );
}
