import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface SetRowProps {
  icon: KitIconName;
  title: string;
  meta?: string;
  /** In the chevron's place. */
  right?: ReactNode;
  danger?: boolean;
  chevron?: boolean;
  onPress?: () => void;
}

/** One setting, with what is set. */
export function SetRow({ icon, title, meta, right, danger = false, chevron = true, onPress }: SetRowProps) {
  const { c } = useTheme();
  const { control, words } = useDescribed(meta);
  return (
    <Press {...control} feel="row" role="button" aria-label={title} onPress={onPress} style={styles.row}>
      <KitIcon name={icon} size={22} color={danger ? c.red.ink : c.primary} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: danger ? c.red.ink : c.ink }]}>
          {title}
        </Text>
        {meta ? (
          <Text {...words} numberOfLines={2} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {meta}
          </Text>
        ) : null}
      </View>
      {right ?? (chevron ? <KitIcon name="chev" size="s" color={c.ink3} /> : null)}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 10,
    paddingHorizontal: 16,
  },
  words: { flex: 1, minWidth: 0 },
});
