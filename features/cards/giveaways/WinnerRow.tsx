import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GiveawayWinner } from '@/contract/giveaways';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface WinnerRowProps extends Pick<GiveawayWinner, 'position' | 'alias' | 'entries'> {
  disc: ReactNode;
  /** In place of the word "Winner". */
  end?: ReactNode;
  /** The post that announces a draw gives its numbers more room than a card does. */
  inPost?: boolean;
}

export function WinnerRow({ position, alias, entries, disc, end, inPost = false }: WinnerRowProps) {
  const { c } = useTheme();
  const { give, restB } = useStrings().community;
  return (
    <View style={styles.row}>
      <ScaledText style={[styles.place, inPost && styles.roomy, { color: inPost ? c.ink2 : c.meta }]}>
        {position}
      </ScaledText>
      {disc}
      <View style={styles.who}>
        <ScaledText numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {alias}
        </ScaledText>
        {entries === undefined ? null : (
          <ScaledText numberOfLines={1} style={[typeStyle(inPost ? 'meta' : 'rowSub'), { color: c.meta }]}>
            {restB.entries(entries)}
          </ScaledText>
        )}
      </View>
      {end ?? (
        <View style={styles.winner}>
          <KitIcon name="trophy" size={inPost ? 'xs' : 16} color={c.gold.ink} />
          <ScaledText style={[typeStyle('mini'), { color: c.gold.ink }]}>{give.winner}</ScaledText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 10 },
  place: { minWidth: 16, fontFamily: font.rn.extrabold, fontSize: 14, lineHeight: 19 },
  roomy: { minWidth: 22, textAlign: 'center' },
  who: { flex: 1, minWidth: 0 },
  winner: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
