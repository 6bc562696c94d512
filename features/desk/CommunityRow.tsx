import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { notificationCountQuery } from '@/core/queries/notificationCount';
import { useAuth } from '@/core/session/useAuth';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { logoOf } from '@/shell/communities/communityLook';

interface CommunityRowProps {
  community: MyCommunity;
  /** The others that the person works for. */
  others: readonly MyCommunity[];
}

/** Whose desk this is, the way to the others, and whether there is news. */
export function CommunityRow({ community, others }: CommunityRowProps) {
  const { c } = useTheme();
  const router = useRouter();
  const { creatorMenu, home, shell } = useStrings();
  const pick = useCurrentCommunity(({ set }) => set);
  const signedIn = useAuth(({ status }) => status === 'signedIn');
  const unread = useQuery({ ...notificationCountQuery(), enabled: signedIn }).data ?? 0;
  const [isOpen, setOpen] = useState(false);
  const facts = ({ role, memberCount, creatorName }: MyCommunity) =>
    [shell.home.members(memberCount), role !== 'creator' && shell.home.moderatorFor(creatorName)]
      .filter(Boolean)
      .join(' · ');
  return (
    <View style={styles.row}>
      <Press
        feel="wide"
        role="button"
        aria-label={`${community.name}. ${facts(community)}`}
        style={styles.block}
        onPress={() => (others.length ? setOpen(true) : router.push(`/(app)/community/${community.id}`))}
      >
        <Logo uri={logoOf(community)} name={community.name} of={community} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {community.name}
          </Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{facts(community)}</Text>
        </View>
      </Press>
      <Press
        feel="round"
        role="button"
        aria-label={unread ? `${home.notifications}, ${home.unread(unread)}` : home.notifications}
        style={[styles.bell, surfaceOf(c, false)]}
        onPress={() => router.push('/(app)/notifications')}
      >
        <KitIcon name="bell" size={22} color={c.ink} />
        {unread ? <View style={[styles.mark, { backgroundColor: c.danger, borderColor: c.canvas }]} /> : null}
      </Press>
      <Sheet open={isOpen} onClose={() => setOpen(false)} title={creatorMenu.pick} wide="short">
        <SheetList
          items={[community, ...others].map((each) => ({
            key: each.id,
            label: each.name,
            meta: facts(each),
            picked: each === community,
            onPress: () => {
              pick(each.id);
              setOpen(false);
            },
          }))}
        />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  block: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  bell: { width: 42, height: 42, borderRadius: 21, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', top: -3, right: -3, width: 10, height: 10, borderRadius: 5, borderWidth: 1 },
});
