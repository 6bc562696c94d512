import { useLocalSearchParams, useRouter } from 'expo-router';

import { useWideShell } from '@/kit/layout/windowKind';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { WideGroupView } from '../room/WideGroupView';
import { NewPollView } from './NewPollView';

/** The page on which the team writes a poll for a group. */
export function NewPoll() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  const router = useRouter();
  const onDone = () => goBack(router, toHref(`/(app)/community/${id}/groups/${groupId}`));
  const page = <NewPollView key={groupId} communityId={id} groupId={groupId} onDone={onDone} />;
  if (!useWideShell()) return page;
  return (
    <WideGroupView communityId={id} groupId={groupId}>
      {page}
    </WideGroupView>
  );
}
