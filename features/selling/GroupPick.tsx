/*
 * Draws one group as a checkbox row with its name, a line about it and a mark at the end. The row
 * holds no state: `on` decides the mark, and a press only asks the parent to change it.
 */
import { StyleSheet, View } from 'react-native';

import { useRowRoom } from '@/kit/forms/useRowRoom';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { isSecondTap } from '@/kit/press/secondTap';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface GroupPickProps {
  name: string;
  meta: string;
  /**
   * Whether the group is picked now.
   */
  on: boolean;
  /**
   * Dims the row, turns presses off and shows a lock where the check mark would be.
   */
  locked?: boolean;
  /**
   * Not called for a press that `isSecondTap` takes for the second of two quick ones, even when
   * the first landed on another control.
   */
  onPress: () => void;
}

/** A group that may come with a purchase. */
export function GroupPick({ name, meta, on, locked = false, onPress }: GroupPickProps) {
  const { c } = useTheme();
  const room = useRowRoom(18, 12);
  return (
    <Press
      role="checkbox"
      feel="row"
      accessibilityState={{ checked: on, disabled: locked }}
      aria-label={`${name}, ${meta}`}
      disabled={locked}
      // It may be saved at once, and the first of two quick taps may have closed a question above it.
      onPress={() => isSecondTap(0) || onPress()}
      style={[styles.row, room, locked && { opacity: 0.6 }]}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {meta}
        </Text>
      </View>
      {locked ? (
        <KitIcon name="lock" size="s" color={c.ink3} />
      ) : (
        <View
          style={[
            styles.mark,
            on ? { backgroundColor: c.primary } : { borderWidth: 2, borderColor: c.hairline },
          ]}
        >
          {on ? <KitIcon name="check" size={15} color="#FFFFFF" /> : null}
        </View>
      )}
    </Press>
  );
}

/**
 * `words` takes the width that the mark or lock leaves, so a long name is cut to one line and does
 * not push the mark out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  mark: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
