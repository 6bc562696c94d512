/*
 * Lays out the card shared by the AI failure and limit notices: an icon beside two lines of text,
 * an optional figure, then a wrapping row of buttons. It decides nothing itself; wording, tone and
 * actions come from the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Icon and tone are taken from the tile's own props, so whatever the tile accepts is accepted here
 * too.
 */
interface AiStateCardProps extends Pick<KitTileProps, 'icon' | 'tone'> {
  title: string;
  body: string;
  /** Between the words and the buttons. */
  figure?: ReactNode;
  /** Small buttons. */
  children: ReactNode;
}

/** Says why AI wrote nothing, and what to do instead. */
export function AiStateCard({ icon, tone, title, body, figure, children }: AiStateCardProps) {
  const { c } = useTheme();
  return (
    <Card>
      <View style={styles.head}>
        <KitTile icon={icon} tone={tone} />
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{body}</Text>
        </View>
      </View>
      {figure}
      <View style={styles.buttons}>{children}</View>
    </Card>
  );
}

/**
 * The words take the width left by the tile, and minWidth 0 lets them shrink and wrap instead of
 * pushing past the card.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
