import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardPadded } from '@/device/window/KeyboardPadded';
import { useComposerBar } from '@/kit/chat/useComposerBar';
import { space } from '@/kit/theme/sizes';

/** The bar under a direct chat, above the keyboard: the composer stands on it. A card stands on it `bare`. */
export function DmFoot({ bare = false, children }: { bare?: boolean; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const ground = useComposerBar();
  return (
    <KeyboardPadded closed={bottom + space[3]} open={space[2]} style={[styles.bar, !bare && ground]}>
      <View style={styles.column}>{children}</View>
    </KeyboardPadded>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: space[2], paddingHorizontal: space[3] },
  column: { width: '100%', maxWidth: 760, alignSelf: 'center', gap: space[2] },
});
