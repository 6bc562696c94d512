import { StyleSheet, View } from 'react-native';

import type { ProgramItem, ProgramKind } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { amountOf } from '../programDays';

const ICONS: Record<ProgramKind, KitIconName> = { workout: 'dumbbell', meal: 'utensils', practice: 'repeat' };

interface ItemRowProps {
  /** Of its program. */
  kind: ProgramKind;
  item: ProgramItem;
  /** Opens it. */
  onPress?: () => void;
  /** Without it the tick only shows. */
  onTick?: () => void;
}

/** One item of a day, with its tick. */
export function ItemRow({ kind, item, onPress, onTick }: ItemRowProps) {
  const { c } = useTheme();
  const words = useStrings().programs;
  const { title, note, mediaId, swapped, done } = item;
  const meta = amountOf(item) || note;
  return (
    <View style={styles.row}>
      <Press feel="row" role="button" disabled={!onPress} onPress={onPress} style={styles.open}>
        <View style={[styles.thumb, { backgroundColor: c.primarySoft }]}>
          <KitIcon name={mediaId ? 'play' : ICONS[kind]} size={22} color={c.primaryStrong} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }, done && styles.done]}>
            {swapped ?? title}
          </Text>
          {meta ? (
            <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
              {meta}
            </Text>
          ) : null}
        </View>
      </Press>
      <Press
        {...instantPress}
        role="checkbox"
        aria-label={`${swapped ?? title}, ${words.markDone}`}
        accessibilityState={{ checked: done, disabled: !onTick }}
        disabled={!onTick}
        hitSlop={8}
        onPress={onTick}
        style={[
          styles.tick,
          done ? { backgroundColor: c.primary } : { borderWidth: 2, borderColor: c.track },
        ]}
      >
        {done ? <KitIcon name="check" size={16} stroke={2.4} color="#FFFFFF" /> : null}
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8, paddingHorizontal: 14 },
  open: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  thumb: { width: 56, height: 56, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  tick: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  done: { opacity: 0.55 },
});
