import { Stack, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { useCurrent } from '@/core/communities/useCurrent';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { onStepBack } from '@/device/window/onStepBack';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { MyRecordView } from './MyRecordView';

interface MemberRecordProps {
  communityId: string;
  /** The decision to ask about at once. */
  appeal?: string;
}

/** A member's own record in one community. */
export function MemberRecord({ communityId, appeal }: MemberRecordProps) {
  useKeepTabBar('messages');
  const leave = usePaneBack();
  const { trust } = useStrings().community;
  const community = useCurrent().all.find(({ id }) => id === communityId);
  const name = community?.name ?? '';
  const [viewing, setViewing] = useState<string | null>(null);
  useFocusEffect(
    useCallback(() => (viewing ? onStepBack(() => setViewing(null)) : undefined), [viewing, setViewing]),
  );
  const title = viewing ? trust.yourAppeal : trust.title;
  return (
    <Screen
      bar={
        <SubTop
          title={title}
          subtitle={viewing ? trust.recordCrumb(name) : trust.aboutCrumb(name)}
          maxWidth={ONE_COLUMN_MAX}
          onBack={viewing ? () => setViewing(null) : leave}
        />
      }
      style={{ paddingTop: 16 }}
    >
      <Stack.Screen options={{ title }} />
      <MyRecordView
        communityId={communityId}
        creatorFirst={firstName(community?.creatorName || name)}
        openAppeal={appeal}
        viewing={viewing}
        onView={setViewing}
      />
    </Screen>
  );
}
