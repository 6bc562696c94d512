import { StyleSheet, View } from 'react-native';

import { countLabel } from '@/kit/marks/countLabel';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { useRowLines } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

interface TopRowProps {
  icon: KitIconName;
  title: string;
  meta: string;
  count?: number;
  onPress: () => void;
}

/** Leads from a tab to the work that waits for the person. */
export function TopRow({ icon, title, meta, count = 0, onPress }: TopRowProps) {
  const { c } = useTheme();
  const lines = useRowLines();
  const { control, words } = useDescribed(meta);
  return (
    <Press
      {...control}
      feel="wide"
      role="button"
      aria-label={count > 0 ? `${title}, ${count}` : title}
      onPress={onPress}
      style={styles.row}
    >
      <KitIcon name={icon} size={22} color={c.primary} />
      <View style={styles.words}>
        <Text numberOfLines={lines} style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </Text>
        <Text {...words} numberOfLines={lines} style={[typeStyle('metaTight'), { color: c.meta }]}>
          {meta}
        </Text>
      </View>
      {count > 0 ? (
        <View style={[styles.count, { backgroundColor: c.happening }]}>
          <Text numberOfLines={1} style={styles.number}>
            {countLabel(count)}
          </Text>
        </View>
      ) : null}
      <KitIcon name="chev" size={18} color={c.ink3} />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  words: { flex: 1, minWidth: 0 },
  count: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { fontFamily: font.rn.extrabold, fontSize: fs.caption, lineHeight: lh.caption, color: '#FFFFFF' },
});
