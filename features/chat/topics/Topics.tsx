/*
 * Serves the list of topics with or without a frame: TopicsRoute wraps it in GroupPage, Topics
 * stands alone. Both read the ids from the address, so Topics takes no props but needs a route
 * with `id` and `groupId`.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { usePaneBack } from '@/shell/usePaneBack';

import { GroupPage } from '../room/GroupPage';
import { TopicsView } from './TopicsView';

type Params = Record<'id' | 'groupId', string>;

/** The page with the topics of a group. */
export function TopicsRoute() {
  const { id, groupId } = useLocalSearchParams<Params>();
  return (
    <GroupPage communityId={id} groupId={groupId}>
      <Topics />
    </GroupPage>
  );
}

export function Topics() {
  const { id, groupId } = useLocalSearchParams<Params>();
  const { topics } = useStrings().postLines;
  return (
    <>
      <Stack.Screen options={{ title: topics, headerShown: false }} />
      <TopicsView communityId={id} groupId={groupId} onBack={usePaneBack()} />
    </>
  );
}
