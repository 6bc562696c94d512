import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Grad } from '../pictures/Grad';
import { Hair } from '../rows/Hair';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { Card } from './Card';

interface ArtCardProps {
  icon: KitIconName;
  colors: readonly string[];
  height: number;
  /** Stands in place of the art. */
  photo?: ReactNode;
  photoHeight?: number;
  children?: ReactNode;
}

/** The top card of a page: a photo or a band of art, and what is said about it. */
export const ArtCard = ({ icon, colors, height, photo, photoHeight, children }: ArtCardProps) => (
  <Card kind="bare">
    {photo ? (
      <View style={{ height: photoHeight ?? height }}>{photo}</View>
    ) : (
      <View style={[styles.art, { height }]}>
        <Grad colors={colors} />
        <KitIcon name={icon} size={40} color="#FFFFFF" />
      </View>
    )}
    {children}
  </Card>
);

export function InfoLines({ rows }: { rows: readonly { label: string; value: string }[] }) {
  const { c } = useTheme();
  if (rows.length === 0) return null;
  return (
    <View>
      {rows.map(({ label, value }, at) => (
        <Fragment key={label}>
          {at > 0 ? <Hair inset={0} /> : null}
          <View style={styles.line}>
            <Text style={[typeStyle('item'), { color: c.ink2 }]}>{label}</Text>
            <Text numberOfLines={2} style={[styles.value, { color: c.ink }]}>
              {value}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  art: { alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', gap: 16, paddingVertical: 10 },
  value: { ...typeStyle('itemStrong'), flex: 1, textAlign: 'right' },
});
