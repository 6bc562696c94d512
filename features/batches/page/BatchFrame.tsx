import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import type { BatchDetail } from '@/contract/batches';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { useBatch } from '../batchReads';
import { useBatchPeople } from '../useBatchPeople';
import type { BatchIds } from './batchCalls';

interface FrameProps extends BatchIds {
  title: string;
  children: (batch: BatchDetail) => ReactNode;
}

/** The frame of a page below a batch. */
export function BatchFrame({ communityId, batchId, title, children }: FrameProps) {
  const router = useRouter();
  const query = useBatch(communityId, batchId);
  const { name } = useBatchPeople(communityId);
  const back = () => goBack(router, toHref(`/community/${communityId}/batches/${batchId}`));
  return (
    <Screen bar={<SubTop title={title} subtitle={query.data?.name ?? name} onBack={back} />}>
      {query.data ? (
        <Stack style={{ paddingTop: 12 }}>{children(query.data)}</Stack>
      ) : (
        <PageLoad query={query} communityId={communityId} communityName={name} />
      )}
    </Screen>
  );
}
