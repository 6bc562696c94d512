import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import type { ReelFilm } from './useReelPlayers';

/** How far the film has played. */
export function ReelProgress({ film }: { film: ReelFilm }) {
  const share = useStore(film.state, ({ at, length }) => (length > 0 ? Math.min(1, at / length) : 0));
  return (
    <View style={styles.strip}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${share * 100}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 24, justifyContent: 'center', pointerEvents: 'none' },
  track: {
    height: 3,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.3)',
    boxShadow: '0 1px 3px rgba(0,0,0,0.3)',
  },
  fill: { height: '100%', borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.9)' },
});
