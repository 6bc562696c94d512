import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { Line } from '@/kit/states/Skeleton';
import { TabSubtitle } from '@/kit/top/TabTop';

import { useGreeting } from './useGreeting';

interface GreetingProps {
  /** The sum of the counts below it; null until they are known. */
  unread: number | null;
  right?: ReactNode;
}

/** Says hello, and whether anything waits. */
export function Greeting({ unread, right }: GreetingProps) {
  const { tabPages } = useStrings().shell;
  const displayName = useAuth((auth) => auth.session?.account.displayName);
  const { all, query } = useMyCommunities();
  const hasMessages = all.some((community) => community.unread?.dm || community.unread?.inbox);
  const calm = hasMessages ? tabPages.noNewPosts : tabPages.nothingNew;
  const text = useGreeting(displayName);
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <ScreenTitle greeting text={text} accent={firstName(displayName)} size={30} />
        {unread !== null && all.length ? (
          <TabSubtitle text={unread ? tabPages.somethingNew(unread) : calm} />
        ) : null}
        {unread === null && (query.isPending || all.length > 0) ? (
          <View style={styles.toCome}>
            <Line width={132} height={11} />
          </View>
        ) : null}
      </View>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12, marginBottom: 20 },
  words: { flex: 1, minWidth: 0 },
  /** As high as the line that comes, so that nothing below it moves. */
  toCome: { height: 18, marginTop: 2, justifyContent: 'center' },
});
