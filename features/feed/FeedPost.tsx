/*
 * Draws one channel post as a card in a feed that mixes communities. The post's words pass through
 * feedWords, dropDayEcho and splitTitle, and Words shows the result, folded when it is long. The
 * head opens the channel, while the words open the post's own page. Colours come from the post's
 * community, not from the screen around it, so the palette is passed down to Words.
 */
import { type Href, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { CHANNEL_PAD } from '@/features/cards/frame/pads';
import { ChannelMedia } from '@/features/posts/channel/ChannelMedia';
import { isPaidPost, PaidPartnershipLine } from '@/features/posts/notices/PaidPartnershipLine';
import { postedWords } from '@/features/posts/postedWords';
import { NewPostActions } from '@/features/posts/reactions/NewPostActions';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { Press } from '@/kit/press/Press';
import { dropDayEcho } from '@/kit/richText/repeats';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import type { Palette } from '@/kit/theme/palette';
import { usePaletteFor } from '@/kit/theme/useTheme';
import { VerifiedBadge } from '@/kit/people/VerifiedBadge';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { logoOf } from '@/shell/communities/communityLook';

import { feedWords } from './feedWords';
import { splitTitle } from './splitTitle';

/** Longer posts begin folded. */
const FOLDED_LINES = 7;
/**
 * Either limit is enough to fold a post: 100 letters over 8 lines fold, and so do 321 letters on
 * one line. Only the text is measured, as the title has been split off before.
 */
const FOLDED_LETTERS = 320;

interface FeedPostProps {
  community: MyCommunity;
  /** The channel's name. */
  channel: string;
  groupId: string;
  post: GroupMessage;
}

interface WordsProps {
  title: string | null;
  text: string;
  c: Palette;
  onOpen: () => void;
}

/**
 * The state holds the text that was unfolded instead of a boolean. When the list reuses this row
 * for another post, the stored text no longer matches, so that post begins folded without any
 * reset.
 */
function Words({ title, text, c, onOpen }: WordsProps) {
  const { tabPages } = useStrings().shell;
  // The list fills this row with other posts too.
  const [opened, setOpened] = useState<string>();
  const isOpen =
    opened === text || (text.length <= FOLDED_LETTERS && text.split('\n').length <= FOLDED_LINES);
  // "Read more" is a sibling of the pressable words, not a child, so unfolding does not also open
  // the post.
  return (
    <View style={styles.words}>
      <Press feel="wide" role="button" onPress={onOpen} style={styles.said}>
        {title ? <Text style={[typeStyle('cardTitle'), { color: c.ink }]}>{title}</Text> : null}
        <Text numberOfLines={isOpen ? undefined : FOLDED_LINES}>{text}</Text>
      </Press>
      {isOpen ? null : (
        <Press role="button" hitSlop={10} onPress={() => setOpened(text)} style={styles.more}>
          <Text style={[typeStyle('mini'), { color: c.accentInk }]}>{tabPages.readMore}</Text>
        </Press>
      )}
    </View>
  );
}

/** A channel's post, outside of its channel. */
export function FeedPost({ community, channel, groupId, post }: FeedPostProps) {
  const c = usePaletteFor(community.theme);
  const strings = useStrings();
  const router = useRouter();
  const { author } = post;
  // Both targets grow from this path: open() goes to the channel itself, and open('/post/7') to
  // the page of post 7 below it.
  const channelPath = `/(app)/community/${community.id}/groups/${groupId}`;
  /** The post's own page has the whole card, with a poll's answers or the way into a recipe. */
  const open = (page = '') => router.push(`${channelPath}${page}` as Href);
  // Only a null or undefined displayName falls back to the alias; an empty one would be shown as
  // it is.
  const name = author.displayName ?? author.alias;
  // Words such as "Nifty · Closed\nSell now" become the title "Nifty · Closed" and the text "Sell
  // now". splitTitle gives a title only together with a text that is not empty, so testing text
  // alone below cannot lose a title.
  const { title, text } = splitTitle(dropDayEcho(feedWords(post, strings)));
  return (
    <Card style={styles.card}>
      <Press
        feel="wide"
        role="button"
        aria-label={strings.shell.tabPages.openChannel(channel)}
        onPress={() => open()}
        style={styles.head}
      >
        <Logo size={44} uri={logoOf(community)} name={community.name} of={community} />
        <View style={styles.who}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[typeStyle('name'), styles.name, { color: c.ink }]}>
              {name}
            </Text>
            {author.verified ? <VerifiedBadge /> : null}
          </View>
          <Text numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
            <Text style={{ color: c.accentInk, fontFamily: font.rn.semibold }}>{channel}</Text>
            {` · ${postedWords(post.publishedAt ?? post.createdAt, strings)}`}
          </Text>
        </View>
      </Press>
      {text ? <Words {...{ title, text, c }} onOpen={() => open(`/post/${post.id}`)} /> : null}
      <ChannelMedia head post={post} />
      {isPaidPost(post) ? <PaidPartnershipLine /> : null}
      <View style={styles.hair}>
        <Hair />
      </View>
      <InCommunityColour theme={community.theme}>
        <NewPostActions community={community} groupId={groupId} groupName={channel} post={post} />
      </InCommunityColour>
    </Card>
  );
}

/**
 * The hairline's negative side margins cancel the card's padding, so both must use CHANNEL_PAD for
 * the line to reach the edges. Its -8 below leaves 6 of the card's gap of 14 before the actions.
 * In the head, minWidth 0 and flexShrink let a long name shorten instead of pushing the badge out.
 */
const styles = StyleSheet.create({
  card: { gap: 14, borderRadius: 24, padding: CHANNEL_PAD, paddingBottom: 6 },
  hair: { marginHorizontal: -CHANNEL_PAD, marginBottom: -8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  who: { flex: 1, minWidth: 0, gap: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  words: { gap: 6 },
  said: { gap: 4 },
  more: { alignSelf: 'flex-start' },
});
