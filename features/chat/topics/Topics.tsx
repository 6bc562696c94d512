import { Stack, useLocalSearchParams } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useWideShell } from '@/kit/layout/windowKind';
import { usePaneBack } from '@/shell/usePaneBack';

import { WideGroupView } from '../room/WideGroupView';
import { TopicsView } from './TopicsView';

type Params = Record<'id' | 'groupId', string>;

/** The page with the topics of a group. */
export function TopicsRoute() {
  const { id, groupId } = useLocalSearchParams<Params>();
  if (!useWideShell()) return <Topics />;
  return (
    <WideGroupView communityId={id} groupId={groupId}>
      <Topics />
    </WideGroupView>
  );
}

export function Topics() {
  const { id, groupId } = useLocalSearchParams<Params>();
  const { topics } = useStrings().feed;
  return (
    <>
      <Stack.Screen options={{ title: topics, headerShown: false }} />
      <TopicsView communityId={id} groupId={groupId} onBack={usePaneBack()} />
    </>
  );
}
