import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { integrationQuery } from '@/core/queries/sales';
import { memberHref } from '@/features/inbox/inboxHrefs';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { externalSubscriberRow } from './externalSubscribers';
import { externalSubscribersQuery } from './externalSubscribersQuery';
import {
  ManageGrow28Chips as StatusChips,
  ManageGrow28Note as WhatEndedMeans,
  ManageGrow28Row as SyncedMemberRow,
} from './ManageGrow28';

/** Who pays on the creator's own website, and who of them is here. */
export function SyncedMembers({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const router = useRouter();
  const words = useStrings().integrations;
  const may = useMay(communityId);
  const now = useNow();
  const query = useQuery(externalSubscribersQuery(communityId));
  const plans = useQuery(integrationQuery(communityId)).data?.mappings ?? [];
  const [chip, setChip] = useState(0);
  const all = query.data ?? [];
  const active = all.filter(({ status }) => status === 'active');
  const ended = all.filter(({ status }) => status !== 'active');
  const shown = [all, active, ended][chip] ?? all;
  const planOf = (id: string) => plans.find(({ externalPlanId }) => externalPlanId === id)?.label || id;
  return (
    <ManagePage title={words.synced} communityId={communityId} section={words.title}>
      <Stack>
        {all.length ? (
          <>
            <StatusChips
              chip={chip}
              chipCounts={[all.length, active.length, ended.length]}
              onChip={setChip}
            />
            {shown.length === 0 ? (
              <EmptyState kitIcon="users" title={words.noneHere} />
            ) : (
              <FirstRows key={chip} rows={shown}>
                {(first) => (
                  <Card kind="list" divided>
                    {first.map((person, at) => (
                      <SyncedMemberRow
                        key={person.id}
                        wrap
                        it={externalSubscriberRow(person, at, {
                          plan: planOf(person.externalPlanId),
                          now,
                          words,
                        })}
                        onOpen={
                          may('members.manage') && person.membershipId
                            ? () => router.push(memberHref(communityId, person.membershipId!))
                            : undefined
                        }
                      />
                    ))}
                  </Card>
                )}
              </FirstRows>
            )}
            <WhatEndedMeans />
          </>
        ) : (
          <ListState
            query={query}
            empty={<EmptyState kitIcon="users" title={words.noneSynced} body={words.noneSyncedBody} />}
          />
        )}
      </Stack>
    </ManagePage>
  );
}
