/*
 * Draws the heading above a block of rows in the chat list. With a community the title becomes a
 * link with its logo, followed by a mark for a creator's own community and a button; without one
 * it is plain text. A line of small text follows when one is given.
 */
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { Avatar } from '@/kit/people/Avatar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { logoOf } from '@/shell/communities/communityLook';
import { toHref } from '@/shell/toHref';

interface ChatsHeadProps {
  title: string;
  line?: string;
  community?: MyCommunity;
  /**
   * The first head takes 6 of top padding in place of the 24 that part later heads from the rows
   * above.
   */
  first: boolean;
}

function CommunityTitle({ title, community }: { title: string; community: MyCommunity }) {
  const words = useStrings().homeChats;
  const router = useWarmRouter();
  const { id, name, theme, niche, role } = community;
  // The name and the button share this handler, so both lead to the same community page.
  const open = () => router.push(toHref(`/(app)/community/${id}`));
  return (
    <View style={styles.row}>
      <Press role="button" accessibilityLabel={title} hitSlop={8} onPress={open} style={styles.name}>
        <Avatar shape="disc" size={24} name={name} uri={logoOf(community)} hue={theme} niche={niche} />
        <Text numberOfLines={1} style={styles.community}>
          {title}
        </Text>
      </Press>
      <Text variant="m" numberOfLines={1} style={styles.yours}>
        {role === 'creator' ? `· ${words.yours}` : ''}
      </Text>
      <Button variant="mini" miniTone="w" height={28} title={words.open} onPress={open} />
    </View>
  );
}

/** The head of a section of the list. */
export const ChatsHead = ({ title, line, community, first }: ChatsHeadProps) => (
  <View role="heading" style={[styles.head, first && styles.first]}>
    {community ? (
      <CommunityTitle title={title} community={community} />
    ) : (
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    )}
    {line ? <Text variant="m">{line}</Text> : null}
  </View>
);

/**
 * In a community's row the name may shrink and the mark may not, so a long title is cut before the
 * mark is. The mark's text is drawn even when the role gives it no words, since it grows to fill
 * the gap and so holds the button at the far end.
 */
const styles = StyleSheet.create({
  head: { paddingTop: 24, paddingBottom: 10, paddingHorizontal: 6, gap: 2 },
  first: { paddingTop: 6 },
  title: typeStyle('section'),
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  community: { ...typeStyle('name'), flexShrink: 1 },
  yours: { flexGrow: 1, flexShrink: 0 },
});
