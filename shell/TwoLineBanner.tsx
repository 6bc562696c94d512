import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RowSlot } from '@/kit/rows/RowSlot';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

interface TwoLineBannerProps {
  leading: ReactNode;
  title: string;
  meta: string;
  right?: ReactNode;
  /** Gives the meta line as many lines as it needs. */
  wrap?: boolean;
}

/** A raised row that tells one thing, with what to do about it at its end. */
export function TwoLineBanner({ leading, title, meta, right, wrap = false }: TwoLineBannerProps) {
  const { c } = useTheme();
  const boxShadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  return (
    <View style={[styles.row, { backgroundColor: c.sheet, boxShadow }]}>
      {leading}
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.title, { color: c.ink }]}>
          {title}
        </Text>
        <Text numberOfLines={wrap ? undefined : 1} style={[typeStyle('meta'), { color: c.meta }]}>
          {meta}
        </Text>
      </View>
      {right ? <RowSlot>{right}</RowSlot> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  words: { flex: 1 },
  title: { fontFamily: font.rn.bold, fontSize: fs.chip, lineHeight: 22 },
});
