import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { MyChatRow } from './MyChatRow';
import { type MyChat, unreadPosts } from '@/features/chats/myChats';
import { Card } from '@/kit/cards/Card';
import { Count } from '@/kit/marks/Count';
import { CoverArt } from '@/kit/pictures/CoverArt';
import { Hair } from '@/kit/rows/Hair';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { usePaletteFor } from '@/kit/theme/useTheme';
import { VerifiedBadge } from '@/kit/people/VerifiedBadge';
import { coverOf, logoOf } from '@/shell/communities/communityLook';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

const COVER_RATIO = 3.3;
export const MOST_GROUPS = 3;

interface CommunityBlockProps {
  community: MyCommunity;
  /** The newest first. */
  chats: readonly MyChat[];
}

function Head({ community, onPress }: { community: MyCommunity; onPress: () => void }) {
  const c = usePaletteFor(community.theme);
  const { home } = useStrings();
  const { name, niche, creatorName, creatorVerified, memberCount, memberCountHidden } = community;
  const meta = [creatorName, memberCountHidden ? null : home.members(memberCount)]
    .filter(Boolean)
    .join(' · ');
  return (
    <Press feel="wide" role="button" aria-label={name} onPress={onPress}>
      <View style={{ aspectRatio: COVER_RATIO }}>
        <CoverArt uri={coverOf(community)} niche={niche} colors={c.gradient} w={400} />
      </View>
      <View style={styles.head}>
        <View style={styles.logo}>
          <Logo ring size={56} uri={logoOf(community)} name={name} of={community} />
        </View>
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[typeStyle('cardTitle'), styles.name, { color: c.ink }]}>
              {name}
            </Text>
            {creatorVerified ? <VerifiedBadge /> : null}
          </View>
          <Text numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {meta}
          </Text>
        </View>
        <KitIcon name="chev" size="s" color={c.ink3} />
      </View>
    </Press>
  );
}

/** A community with the groups where something was said last. */
export function CommunityBlock({ community, chats }: CommunityBlockProps) {
  const { tabPages } = useStrings().shell;
  const c = usePaletteFor(community.theme);
  const unreadBelow = unreadPosts(chats.slice(MOST_GROUPS));
  const open = () => {
    useCurrentCommunity.getState().set(community.id);
    goToTab(PLACE_HREF.community);
  };
  return (
    <Card kind="bare">
      <Head community={community} onPress={open} />
      {chats.slice(0, MOST_GROUPS).map(({ key, group }) => (
        <Fragment key={key}>
          <Hair inset={72} />
          <MyChatRow community={community} group={group} />
        </Fragment>
      ))}
      {chats.length > MOST_GROUPS ? (
        <>
          <Hair />
          <Press feel="row" role="button" onPress={open} style={styles.more}>
            <Text style={[typeStyle('mini'), { color: c.accentInk }]}>
              {tabPages.allGroups(chats.length)}
            </Text>
            {unreadBelow ? <Count n={unreadBelow} /> : null}
          </Press>
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingBottom: 14 },
  logo: { marginTop: -18 },
  words: { flex: 1, minWidth: 0, paddingTop: 10, gap: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 14 },
});
