import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { DmWaiting } from '@/features/dm/talk/DmWaiting';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';

interface ChatComingProps {
  onBack: () => void;
  /** In place of the shape of what comes. */
  children?: ReactNode;
}

/** A paid chat that is on its way. */
export function ChatComing({ onBack, children }: ChatComingProps) {
  const { convConsult } = useStrings();
  return (
    <Screen bar={<SubTop title={convConsult.chat.paid} onBack={onBack} />} scroll={false} blooms={false}>
      <View style={styles.fill}>{children ?? <DmWaiting />}</View>
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, paddingTop: 12 } });
