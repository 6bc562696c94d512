/*
 * Draws a conversation in a list: avatar, name, time, one line of the last message and optional
 * marks for unread, paid credits and a caption. It is memoised and keeps no state, so what it
 * shows follows from its props, the theme and the strings. A press hands the thread's id to
 * onOpen.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface ThreadRowProps {
  id: string;
  name: string;
  /**
   * A storage key rather than an address; publicAssetUrl turns it into the uri for the avatar.
   */
  avatarKey?: string | null;
  /** The last message, in a line. */
  preview: string;
  /**
   * Handed to shortDate as it is, so it must be a date string that function can read.
   */
  at: string;
  unread?: boolean;
  /** What was paid for an answer. */
  credits?: number;
  /** In gold, under the preview. */
  caption?: string | null;
  /**
   * Taking the id lets a list give the same function to its rows instead of a new closure for
   * each.
   */
  onOpen: (id: string) => void;
}

/**
 * memo compares props shallowly, so a parent that creates a new onOpen at each render makes the
 * row draw again every time. Changes of theme or language still get through, because they come
 * from hooks inside.
 */
export const ThreadRow = memo(function ThreadRow(props: ThreadRowProps) {
  const { id, name, avatarKey, preview, at, unread = false, credits, caption, onOpen } = props;
  const { hubUi } = useStrings();
  const { c } = useTheme();
  // Shared by the credits and the caption, so the two golds stay the same.
  const gold = { color: c.gold.ink };
  // Credits of 0 and an empty caption are treated as missing and draw nothing. Unread shows twice,
  // in the weight of the name and as a dot; the dot has no text, so it carries a role and a label
  // for screen readers.
  return (
    <Press feel="row" role="button" onPress={() => onOpen(id)} style={styles.row}>
      <CreatorAvatar name={name} uri={publicAssetUrl(avatarKey)} size={44} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.fill, typeStyle(unread ? 'rowUnread' : 'row')]}>
            {name}
          </Text>
          {credits ? (
            <View style={[styles.pill, { backgroundColor: c.gold.tint }]}>
              <Text style={[typeStyle('badge'), gold]}>{hubUi.credits(credits)}</Text>
            </View>
          ) : null}
          <Text tone="meta" style={typeStyle('time')}>
            {shortDate(at)}
          </Text>
        </View>
        <View style={styles.line}>
          <Text variant="m" numberOfLines={1} style={styles.fill}>
            {preview}
          </Text>
          {unread ? (
            <View role="img" aria-label={hubUi.unread} style={[styles.dot, { backgroundColor: c.primary }]} />
          ) : null}
        </View>
        {caption ? <Text style={[typeStyle('metaSm'), gold]}>{caption}</Text> : null}
      </View>
    </Press>
  );
});

/**
 * fill takes the space left on its line, so a long name or preview is cut short while the pill,
 * time and dot stay visible. minWidth 0 on words lets the column shrink below the width of its
 * text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  pill: { minHeight: 22, justifyContent: 'center', paddingHorizontal: 8, borderRadius: radius.pill },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
