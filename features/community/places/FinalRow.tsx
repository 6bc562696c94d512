import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MetaWords } from '@/features/hub/buy/rows/OfferRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { wordsIn } from '@/kit/text/spoken';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface FinalRowProps {
  icon?: KitIconName;
  iconColor?: string;
  /** In place of the icon. */
  lead?: ReactNode;
  title: string;
  meta?: ReactNode;
  sub?: string | null;
  right?: ReactNode;
  /** A block of its own under the words; it may hold buttons. */
  below?: ReactNode;
  pad?: number;
  onPress?: () => void;
  onPressIn?: () => void;
}

/** The row of a place. */
export function FinalRow({
  icon,
  iconColor,
  lead,
  title,
  meta,
  sub,
  right,
  below,
  pad,
  ...press
}: FinalRowProps) {
  const { c } = useTheme();
  const front = lead ?? (icon && <KitIcon name={icon} size={22} color={iconColor ?? c.primary} />);
  const heading = (
    <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
      {title}
    </Text>
  );
  const lines =
    meta || sub ? (
      <>
        {meta ? <MetaWords lines={below ? 4 : 2}>{meta}</MetaWords> : null}
        {sub ? <MetaWords lines={4}>{sub}</MetaWords> : null}
      </>
    ) : null;
  const padding = pad === undefined ? null : { paddingVertical: pad };
  if (!below)
    return <Row {...press} leading={front} title={heading} meta={lines} right={right} style={padding} />;
  // A button within a button reaches neither keyboards nor screen readers: the row's own lies under its words.
  return (
    <View style={[styles.row, padding]}>
      {press.onPress ? (
        <Press
          {...press}
          feel="row"
          role="button"
          aria-label={wordsIn([title, lines])}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={styles.still}>{front}</View>
      <View style={styles.column}>
        <View aria-hidden={Boolean(press.onPress)} style={styles.still}>
          {heading}
          {lines}
        </View>
        <View style={styles.below}>{below}</View>
      </View>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
  },
  still: { gap: 2, pointerEvents: 'none' },
  column: { flex: 1, minWidth: 0, pointerEvents: 'box-none' },
  below: { marginTop: 8, alignSelf: 'flex-start' },
});
