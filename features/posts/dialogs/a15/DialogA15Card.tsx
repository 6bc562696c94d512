/*
 * Fills the shared post card with the member's initials on a teal disc, in place of a photo.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { TILE_TONES } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

import { PostOfDialog } from '../PostOfDialog';
import type { DialogA15Record } from './DialogA15Record';

export function DialogA15Card({ av, h, m, body }: DialogA15Record) {
  // Tint and ink come as a pair for the current theme mode, so the initials change together with
  // their background.
  const { tint, ink } = TILE_TONES[useTheme().mode].teal;
  const face = (
    <View style={[styles.face, { backgroundColor: tint }]}>
      <Text weight="extrabold" style={{ color: ink }}>
        {av}
      </Text>
    </View>
  );
  return <PostOfDialog face={face} {...{ h, m, body }} />;
}

/**
 * The radius is half of the 40-point side, which makes the square a circle.
 */
const styles = StyleSheet.create({
  face: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
