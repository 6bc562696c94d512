import { usePathname } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { useTheme } from '@/kit/theme/useTheme';

import { goToTab } from '../goToTab';
import { PLACE_HREF } from '../tabs/tabRoutes';

const views = [
  { key: 'posts', icon: 'list', route: 'feed' },
  { key: 'reels', icon: 'reel', route: 'reels' },
] as const;

/** Switches between posts to read and reels to watch. */
export function PostsReelsSwitch({ glass = false }: { glass?: boolean }) {
  const { c } = useTheme();
  const { five } = useStrings().shell;
  const shown = usePathname().startsWith('/reels') ? 'reels' : 'posts';
  const look = glass
    ? { ground: 'rgba(255,255,255,0.18)', on: '#FFFFFF', onInk: '#0D111C', ink: '#FFFFFF' }
    : { ground: c.sheet, on: c.primarySolid, onInk: '#FFFFFF', ink: c.ink };
  return (
    <View role="tablist" aria-label={five.aView} style={[styles.track, { backgroundColor: look.ground }]}>
      {views.map(({ key, icon, route }) => {
        const selected = key === shown;
        return (
          <Press
            key={key}
            role="tab"
            aria-label={five[key]}
            accessibilityState={{ selected }}
            hitSlop={{ ...tapSlop(40, 36), left: 0, right: 0 }}
            onPress={() => {
              if (!selected) goToTab(PLACE_HREF[route]);
            }}
            style={[styles.item, selected && { backgroundColor: look.on }]}
          >
            <KitIcon name={icon} size={20} color={selected ? look.onInk : look.ink} />
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: 4, borderRadius: 14, borderCurve: 'continuous' },
  item: {
    width: 40,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    borderCurve: 'continuous',
  },
});
