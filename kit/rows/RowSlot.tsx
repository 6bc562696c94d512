import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { flatChildren } from '../page/flatChildren';

/** Gives each piece of a row's meta line a slot that shrinks; `follow` keeps the line's own alignment. */
export const RowSlot = ({ children, follow = false }: { children: ReactNode; follow?: boolean }) =>
  flatChildren(children).map((child, at) => (
    <View key={at} style={[styles.slot, !follow && styles.centred]}>
      {child}
    </View>
  ));

const styles = StyleSheet.create({
  slot: { justifyContent: 'center', flexShrink: 1, minWidth: 0 },
  centred: { alignSelf: 'center' },
});
