import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useLinkJoined } from '../join/useLinkJoined';

const SHOWN_MS = 6000;

/** Says which community a link has just joined. */
export function JoinedBanner({ name }: { name: string }) {
  const clear = useLinkJoined((state) => state.clear);
  const { c } = useTheme();
  const { top } = useSafeAreaInsets();
  const { discover, shareItem } = useStrings();
  useEffect(() => {
    const timer = setTimeout(clear, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [clear]);

  return (
    <View style={[styles.layer, { top: top + 64 }]}>
      <Card role="alert" aria-live="assertive" style={styles.card}>
        <Icon name="check-circle" size={20} color={c.mint.ink} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
            {shareItem.joined(name)}
          </Text>
          <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
            {shareItem.joinedBody}
          </Text>
        </View>
        <Press role="button" aria-label={discover.dismiss} hitSlop={10} onPress={clear}>
          <Icon name="x" size={18} color={c.ink3} />
        </Press>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 50,
    paddingHorizontal: space[4],
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: 520,
    paddingVertical: space[3],
  },
  words: { flex: 1, minWidth: 0 },
});
