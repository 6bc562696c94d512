import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useConnectivity } from '@/device/connectivity';
import { useOneColumn } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { EmptyPair } from './EmptyPair';

interface ErrorScreenProps {
  retry: () => unknown;
  /** The screen could not be downloaded, and comes by itself when it can. */
  waitsForCode?: boolean;
}

/** Stands in for a screen that failed while it was drawn. What went wrong is not for the person to read. */
export function ErrorScreen({ retry, waitsForCode }: ErrorScreenProps) {
  const { offline, common, shell } = useStrings();
  const { c } = useTheme();
  const column = useOneColumn();
  const router = useRouter();
  const isOffline = useConnectivity((state) => state.offline);
  return (
    <View style={[styles.page, { backgroundColor: c.canvas }]}>
      <View style={column}>
        <EmptyPair
          kitIcon="refresh"
          title={waitsForCode && isOffline ? offline.cantReach : offline.couldntLoad}
          body={waitsForCode && isOffline ? offline.cantReachBody : offline.couldntLoadBody}
          first={common.retry}
          onFirst={() => void retry()}
          second={shell.edge.goHome}
          onSecond={() => router.replace('/')}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', paddingHorizontal: pageX } });
