/*
 * Lists groups as rows with a check box, of which several can be on. No choice is kept here: the
 * caller passes the chosen ids in, a press hands a complete new array to onChange, and a row
 * changes its look once that array comes back as chosen.
 */
import { StyleSheet, View } from 'react-native';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { Hair } from '@/kit/rows/Hair';
import { KitIcon } from '@/kit/icons/KitIcon';
import { KindCircle } from '@/kit/icons/KindCircle';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface GroupListProps {
  /**
   * Drawn in the order given; the caller decides which groups belong here.
   */
  groups: readonly Group[];
  /**
   * Ids in the order they were pressed: from ["a", "b"] a press on "a" gives ["b"], and a second
   * one gives ["b", "a"].
   */
  chosen: readonly string[];
  /**
   * Gets a fresh array at each press, never the old one altered, so a state setter can be passed
   * as it is.
   */
  onChange: (chosen: string[]) => void;
}

/** The groups that something new can be posted in. */
export function GroupList({ groups, chosen, onChange }: GroupListProps) {
  const { c } = useTheme();
  const texts = useStrings().shareKit;
  return (
    <View>
      {groups.map((group) => {
        const { id, name, type, memberCount } = group;
        // Decides both how the box looks and whether a press removes the id or appends it. Chosen
        // ids that match no group in the list are left in place.
        const isOn = chosen.includes(id);
        return (
          <View key={id}>
            <Hair />
            <Press
              feel="row"
              role="checkbox"
              accessibilityState={{ checked: isOn }}
              onPress={() => onChange(isOn ? chosen.filter((each) => each !== id) : [...chosen, id])}
              style={styles.row}
            >
              <KindCircle kind={groupKindOf(group)} size={44} />
              <View style={styles.words}>
                <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
                  {name}
                </Text>
                <Text numberOfLines={1} style={[typeStyle('rowSub'), { color: c.meta }]}>
                  {type === 'broadcast' ? texts.onlyYouPost : texts.members(memberCount)}
                </Text>
              </View>
              <View
                style={[
                  styles.box,
                  isOn
                    ? { backgroundColor: c.primarySolid }
                    : [styles.off, { backgroundColor: c.inset, borderColor: c.ink3 }],
                ]}
              >
                {isOn ? <KitIcon name="check" size={15} stroke={3} color="#FFFFFF" /> : null}
              </View>
            </Press>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The words take the width that is left and may shrink to nothing, so that a long name is cut to
 * its one line instead of pushing the box out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  off: { borderWidth: 1.5 },
  box: { width: 26, height: 26, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
});
