import { StyleSheet, View } from 'react-native';

import type { GiveawayInfo } from '@/contract/giveaways';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { V8 } from '../kit/V8';
import { type WayKey, wayKeys } from './giveawayRules';

const ICONS = { join: 'users', share: 'send', referral: 'user', answer: 'pen' } satisfies Record<
  WayKey,
  KitIconName
>;

interface BlockProps extends Pick<GiveawayInfo, 'entryMethods' | 'myEntry'> {
  /** It is over. */
  muted: boolean;
}

/** The ways to enter, and which of them I have gone. */
export function GiveawayPostBlock({ entryMethods, myEntry, muted }: BlockProps) {
  const { c } = useTheme();
  const { give } = useStrings().community;
  const done = { join: myEntry, share: myEntry?.shared, referral: false, answer: myEntry?.answer };
  return (
    <View style={styles.ways}>
      {wayKeys(entryMethods).map((way) => (
        <View key={way} style={styles.way}>
          <KitIcon
            name={done[way] ? 'check' : ICONS[way]}
            size="s"
            color={done[way] ? c.mint.ink : muted ? c.ink3 : c.primary}
          />
          <ScaledText numberOfLines={1} style={[V8.wayChat, styles.label, { color: c.ink }]}>
            {give.ways[way]}
          </ScaledText>
          <ScaledText style={[V8.foot, { color: c.meta }]}>+1</ScaledText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ways: { gap: 8 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flex: 1 },
});
