import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { CountBadge } from '@/kit/marks/Count';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PopIn } from '@/kit/motion/PopIn';
import { Press } from '@/kit/press/Press';

import { useRaised } from '@/kit/chat/useRaised';

/** Leads back to the end of a chat, and counts what was written there meanwhile. */
export function ToNewest({ count, onPress }: { count: number; onPress: () => void }) {
  const { below } = useStrings().composer;
  const label = count > 0 ? `${below.toNewest}, ${below.newBelow(count)}` : below.toNewest;
  const raised = useRaised(SIZE / 2);
  return (
    <View style={styles.place}>
      <PopIn>
        <Press
          feel="round"
          role="button"
          accessibilityLabel={label}
          onPress={onPress}
          style={[styles.disc, raised]}
        >
          <KitIcon name="chevDown" size={22} />
        </Press>
        {count > 0 ? <CountBadge n={count} /> : null}
      </PopIn>
    </View>
  );
}

const SIZE = 44;
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 14, bottom: 14 },
  disc: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
