/*
 * Lays a dark sheet over the reels with a few words on swiping and sound, and one button to close
 * it. It holds no state of its own: whether it is shown, and that it was seen, is up to whoever
 * handles `onClose`.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useLowWindow } from '@/kit/layout/windowKind';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

/** How reels work, on the first visit. */
export function ReelsHint({ top, onClose }: { top: number; onClose: () => void }) {
  const words = useStrings().shell.reels;
  // In a low window the content starts just under the inset, so the button has a better chance of
  // fitting: with a `top` of 40 it begins at 44 and not at 220.
  const low = useLowWindow();
  return (
    <View style={[styles.scrim, { paddingTop: top + (low ? 4 : 180) }]}>
      <KitIcon name="chev" size={44} color="#FFFFFF" style={styles.up} />
      <Text variant="t20" style={styles.words}>
        {words.hintSwipe}
      </Text>
      <Text style={styles.words}>{words.hintFrom}</Text>
      <View style={styles.pill}>
        <Icon name="volume" size={22} color="#FFFFFF" />
        <View>
          <Text weight="semibold" style={{ color: '#FFFFFF' }}>
            {words.hintSoundPhone}
          </Text>
          <Text style={[typeStyle('meta'), { color: '#FFFFFF' }]}>{words.hintWithSound}</Text>
        </View>
      </View>
      <View style={styles.close}>
        <Button title={words.gotIt} onPress={onClose} />
      </View>
    </View>
  );
}

/**
 * The sheet fills its parent, so it must come after the reels there to lie on top of them. The
 * chevron is turned a quarter counterclockwise, and the button stops growing at 340 on wide
 * screens.
 */
const styles = StyleSheet.create({
  scrim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 32,
    backgroundColor: 'rgba(0,0,0,0.66)',
  },
  up: { transform: [{ rotate: '-90deg' }] },
  close: { width: '100%', maxWidth: 340 },
  words: { color: '#FFFFFF', textAlign: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginVertical: 14,
    paddingVertical: 10,
    paddingHorizontal: 18,
    borderRadius: 28,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
});
