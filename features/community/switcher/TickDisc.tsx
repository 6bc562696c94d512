/*
 * Draws a check mark on a round disc in two colours given by the caller, since it stands both on
 * plain list rows and on the coloured card, where the two are swapped round.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';

/** Marks the community whose page is open. */
export const TickDisc = ({ fill, ink }: { fill: string; ink: string }) => (
  <View style={[styles.disc, { backgroundColor: fill }]}>
    <KitIcon name="check" size={14} stroke={2.6} color={ink} />
  </View>
);

const styles = StyleSheet.create({
  disc: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
});
