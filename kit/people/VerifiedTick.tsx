/*
 * Draws a white check on a disc in the theme's solid primary colour, with no label of its own.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import { useTheme } from '../theme/useTheme';

/** After a verified name. */
export function VerifiedTick() {
  const { c } = useTheme();
  return (
    <View style={[styles.disc, { backgroundColor: c.primarySolid }]}>
      <KitIcon name="check" size={11} color="#FFFFFF" stroke={2.6} />
    </View>
  );
}

/**
 * The radius is half of 17, and the left margin already sets the disc off from the name.
 */
const styles = StyleSheet.create({
  disc: {
    width: 17,
    height: 17,
    borderRadius: 8.5,
    marginLeft: 4,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
