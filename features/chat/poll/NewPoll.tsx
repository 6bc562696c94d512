import { useLocalSearchParams, useRouter } from 'expo-router';

import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { GroupPage } from '../room/GroupPage';
import { NewPollView } from './NewPollView';

/** The page on which the team writes a poll for a group. */
export function NewPoll() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  const router = useRouter();
  const onDone = () => goBack(router, toHref(`/(app)/community/${id}/groups/${groupId}`));
  return (
    <GroupPage communityId={id} groupId={groupId}>
      <NewPollView key={groupId} communityId={id} groupId={groupId} onDone={onDone} />
    </GroupPage>
  );
}
