/*
 * Draws a group's mark, name, kind, member count and description in a centred block, with the
 * caller's children beneath. The icon follows groupKindOf, while the word for the kind is looked
 * up by group.type.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { KIND_HUES } from '@/kit/icons/KindCircle';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { GroupMark } from '@/kit/people/GroupMark';
import { Text } from '@/kit/text/Text';
import { ownColourOf } from '@/shell/communities/communityLook';

/** What a group is, centred at the top of a page. */
export function GroupIdentity({ group, children }: { group: Group; children?: ReactNode }) {
  const { about, community } = useStrings();
  const kind = groupKindOf(group);
  // A colour of the group's own wins over gold: a paid group with an accent gets no tone, and one
  // without gets 'gold'. Where neither applies, both are left to GroupMark.
  const accent = ownColourOf(group);
  return (
    <View style={styles.block}>
      <GroupMark
        name={group.name}
        icon={KIND_HUES[kind].icon}
        tone={kind === 'paid' && !accent ? 'gold' : undefined}
        accent={accent}
        size={72}
      />
      <Text role="heading" variant="heading" style={[styles.centred, styles.name]}>
        {group.name}
      </Text>
      <Text variant="m" style={styles.centred}>
        {about.kinds[group.type]} · {community.chats.members(group.memberCount)}
      </Text>
      {group.description ? (
        <Text variant="body" tone="muted" style={[styles.centred, styles.about]}>
          {group.description}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 4, paddingVertical: 8, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  name: { marginTop: 8 },
  about: { marginTop: 4, maxWidth: 420 },
});
