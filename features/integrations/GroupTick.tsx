/*
 * Draws a group as a checkbox row, for choosing what a plan opens. The row keeps no state: the
 * caller passes `on` and changes it in `onPress`. The line under the name and the tag are both
 * worked out from the group's type, but in separate places, so a new type has to be thought
 * through in each.
 */
import { StyleSheet, View } from 'react-native';

import type { Group } from '@/contract/group';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { checkboxFace } from '@/kit/choices/checkboxFace';
import { Icon } from '@/kit/icons/Icon';
import { Tag } from '@/kit/marks/Tag';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import type { Strings } from '@/strings/stringsFor';

import { groupLetters, groupMarkOf } from './groupLook';

type Words = Strings['manageTab']['planGroups'];

/**
 * Says how people get in without the plan. Types that are not named here fall through to the line
 * for ordinary chats, and a premium group without a price gets words that mention no sum.
 */
function needsOf({ type, price }: Group, words: Words, creator: string) {
  if (type === 'broadcast') return words.channel(creator);
  if (type === 'private') return words.ask;
  if (type !== 'premium') return words.chats;
  return price ? words.paid(wholeRupees(price.pricePaise)) : words.paidBare;
}

/** A group that a plan may open, with what people need otherwise. */
export function GroupTick({ group, on, onPress }: { group: Group; on: boolean; onPress: () => void }) {
  const { c, isDark } = useTheme();
  const words = useStrings().manageTab.planGroups;
  // The name is empty while the community is not found among the user's own. Only the line for a
  // broadcast group uses it.
  const creator = firstName(useMine(group.communityId)?.creatorName ?? '');
  // Broadcast groups get the same open tag as ordinary ones, although their lines differ.
  const tag =
    group.type === 'premium' ? (
      <Tag tone="gold" label={words.needsPlan} />
    ) : group.type === 'private' ? (
      <Tag tone="line" label={words.askTag} />
    ) : (
      <Tag tone="mint" label={words.open} />
    );
  // The whole row is the checkbox, for touch and for screen readers; the box at its right end is
  // only a picture of `on`.
  return (
    <Row
      wrap
      role="checkbox"
      accessibilityState={{ checked: on }}
      leading={
        <GroupMark
          name={group.name}
          letters={groupLetters(group.name)}
          size={40}
          {...groupMarkOf(group.type)}
        />
      }
      title={group.name}
      meta={needsOf(group, words, creator)}
      right={
        <>
          {tag}
          <View style={[styles.box, checkboxFace(on, c, isDark)]}>
            {on ? <Icon name="check" size={14} color="inverse" stroke={2.6} /> : null}
          </View>
        </>
      }
      style={styles.row}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 0 },
  box: { width: 22, height: 22, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
});
