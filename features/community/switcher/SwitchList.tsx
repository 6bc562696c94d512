/*
 * Shows a person's communities in two groups, those they run and those they joined, with a button
 * to find more. The typed text is the only state: each render narrows the communities by it first
 * and splits the result by role afterwards, so the headings count matches and not all communities.
 * A press on a row hands the id up, and the caller decides what a pick does.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { unreadOf } from '@/core/communities/unreadOf';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SearchField } from '@/kit/fields/SearchField';
import { Count } from '@/kit/marks/Count';
import { Avatar } from '@/kit/people/Avatar';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { usePaletteFor, useTheme } from '@/kit/theme/useTheme';
import { logoOf } from '@/shell/communities/communityLook';

import { TickDisc } from './TickDisc';
import { useSecondLine } from './useSecondLine';

/** From this many communities on the list can be searched, and has no room for cards. */
export const MANY_COMMUNITIES = 9;

interface SwitchListProps {
  communities: readonly MyCommunity[];
  currentId: string;
  /**
   * Makes the avatars 36 instead of 40, for the narrow dropdown.
   */
  small: boolean;
  onPick: (communityId: string) => void;
  onFind: () => void;
}

type RowProps = Pick<SwitchListProps, 'small' | 'onPick'> & { community: MyCommunity; isHere: boolean };

function CommunityRow({ community, isHere, small, onPick }: RowProps) {
  const { switchCommunity: words } = useStrings();
  const lineOf = useSecondLine();
  const { id, name, theme, avatarKey } = community;
  // The palette of the community in this row, not of the one whose page is open, so each count and
  // tick has its community's colour.
  const own = usePaletteFor(theme);
  const unread = unreadOf(community);
  // Added to the name in the accessibility label. The open community is announced as such without
  // its unread count; for another one with nothing unread this is false, and the label is the name
  // alone.
  const state = isHere ? words.here : unread > 0 && words.unread(unread);
  // Takes the place of the unread count, so the open community's row shows no count.
  const here = (
    <View style={styles.here}>
      <Text style={[typeStyle('metaSm'), { color: own.primaryStrong }]}>{words.here}</Text>
      <TickDisc fill={own.primarySolid} ink="#FFFFFF" />
    </View>
  );
  return (
    <Row
      accessibilityLabel={state ? `${name}, ${state}` : name}
      accessibilityState={{ selected: isHere }}
      leading={
        <Avatar name={name} uri={logoOf(community)} size={small ? 36 : 40} primary={!avatarKey} hue={theme} />
      }
      title={name}
      meta={lineOf(community)}
      right={isHere ? here : unread > 0 && <Count n={unread} color={own.primarySolid} />}
      onPress={() => onPick(id)}
    />
  );
}

/** All my communities, those that I run first. */
export function SwitchList({ communities, currentId, small, onPick, onFind }: SwitchListProps) {
  const { c } = useTheme();
  const { switchCommunity: words, shell } = useStrings();
  const lineOf = useSecondLine();
  const [typed, setTyped] = useState('');
  // An empty or blank search gives '', which is included in any string, so the whole list is
  // shown. " Yoga " becomes "yoga" and is compared with text that is lower-cased too.
  const wanted = typed.trim().toLowerCase();
  // The second line is searched along with the name, so a topic or, for a joined community, its
  // creator's name also finds it.
  const found = communities.filter((each) => `${each.name} ${lineOf(each)}`.toLowerCase().includes(wanted));
  // Splits by role but keeps the incoming order within each group. An empty group is dropped, so
  // no heading stands over an empty card while a search is typed.
  const groups = [
    { title: words.running, list: found.filter(({ role }) => role === 'creator') },
    { title: words.joined, list: found.filter(({ role }) => role !== 'creator') },
  ].filter(({ list }) => list.length > 0);
  // The style sheet is made once when the module loads, so the theme's colour has to be joined to
  // it at render. The group headings and the "no match" line share the result.
  const quiet = [styles.quiet, { color: c.meta }];
  return (
    <View style={styles.list}>
      {communities.length >= MANY_COMMUNITIES ? (
        <SearchField placeholder={words.search} value={typed} onChangeText={setTyped} />
      ) : null}
      {groups.map(({ title, list }) => (
        <View key={title} style={styles.group}>
          <Text role="heading" style={quiet}>{`${title} · ${list.length}`}</Text>
          <Card kind="list" divided>
            {list.map((each) => (
              <CommunityRow
                key={each.id}
                community={each}
                isHere={each.id === currentId}
                small={small}
                onPick={onPick}
              />
            ))}
          </Card>
        </View>
      ))}
      {wanted && found.length === 0 ? <Text style={quiet}>{words.noMatch(typed.trim())}</Text> : null}
      <Button small variant="quiet" kitIcon="search" title={shell.five.find} onPress={onFind} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  group: { gap: 6 },
  quiet: { ...typeStyle('label'), paddingHorizontal: 14 },
  here: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
