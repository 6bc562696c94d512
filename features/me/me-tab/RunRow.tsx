/*
 * Draws one pressable row for a community, with its logo or a mark in its stead, its name, how
 * much is new, and a line below. It holds no state; CreatorMe hands it finished texts and the
 * press.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { NewCount } from '@/kit/marks/NewCount';
import { GroupMark } from '@/kit/people/GroupMark';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface RunRowProps {
  name: string;
  /**
   * Null, undefined and an empty string all lead to the mark made from the name, drawn at the same
   * 48 so that the words keep their place.
   */
  logo?: string | null;
  meta: string;
  /** How much is new there. */
  fresh: number;
  onPress?: () => void;
}

/** A community that the person runs. */
export function RunRow({ name, logo, meta, fresh, onPress }: RunRowProps) {
  const { c } = useTheme();
  // The number is handed to NewCount even when it is 0; what a 0 looks like is decided there.
  const { newN } = useStrings().final1121ChatsMe;
  return (
    <Press feel="row" role="button" aria-label={name} onPress={onPress} style={styles.row}>
      {logo ? <Img uri={logo} w={48} h={48} style={styles.logo} /> : <GroupMark name={name} size={48} />}
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typeStyle('row'), styles.name, { color: c.ink }]}>
            {name}
          </Text>
          <NewCount n={fresh} label={newN(fresh)} />
        </View>
        <Text numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
          {meta}
        </Text>
      </View>
      <KitIcon name="chev" size="s" color={c.ink3} />
    </Press>
  );
}

/**
 * `name` may shrink but does not grow: the count follows right after a short name, and a long one
 * is cut to leave it room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 16 },
  logo: { width: 48, height: 48, borderRadius: 15 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
