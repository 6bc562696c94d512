/*
 * Draws the message that a post replies to as a small pressable block: a coloured bar, the
 * writer's name if there is one, and up to two lines of its words. The kind of bubble around it
 * decides the colours, and a press hands the quoted message's id to the caller.
 */
import { StyleSheet, View } from 'react-native';

import type { MessageReplyQuote } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import type { BubbleKind } from '../author/ChatAuthor';
import { nameInk } from '../author/nameInk';

interface PostQuoteProps {
  quote: MessageReplyQuote;
  kind: BubbleKind;
  onPress?: (messageId: string) => void;
}

/** What a post answers, above its own words. */
export function PostQuote({ quote, kind, onPress }: PostQuoteProps) {
  const { c, isDark } = useTheme();
  const { chatMedia, gammaChat } = useStrings();
  const { id, name, snippet, deleted } = quote;
  // Any kind but 'theirs' gets white ink on a white film; a channel's post passes 'theirs' and so
  // gets the theme's colours.
  const solid = kind !== 'theirs';
  const ground = solid ? 'rgba(255,255,255,0.16)' : isDark ? 'rgba(255,255,255,0.07)' : c.inset;
  // Needed even without a name, because the bar has the same colour.
  const nameColour = solid ? '#FFFFFF' : nameInk(name ?? '', isDark);
  // A deleted message, or a missing handler, leaves the block in sight but dead to presses.
  // Deletion also decides the words before the snippet is looked at; a snippet without a preview
  // falls back to a general word.
  return (
    <Press
      role="button"
      feel={onPress && !deleted ? 'wide' : 'none'}
      disabled={!onPress || deleted}
      onPress={() => onPress?.(id)}
      style={[styles.quote, { backgroundColor: ground }]}
    >
      <View style={[styles.bar, { backgroundColor: nameColour }]} />
      {name ? (
        <ScaledText numberOfLines={1} style={[styles.name, { color: nameColour }]}>
          {name}
        </ScaledText>
      ) : null}
      <ScaledText
        numberOfLines={2}
        style={[styles.words, { color: solid ? 'rgba(255,255,255,0.86)' : c.meta }]}
      >
        {deleted ? gammaChat.quoteGone : (localPreview(snippet, chatMedia) ?? gammaChat.kind.other)}
      </ScaledText>
    </Press>
  );
}

/**
 * The bar lies outside the flow, 3 wide, and the left padding of 12 keeps the words clear of it.
 */
const styles = StyleSheet.create({
  quote: {
    borderRadius: 10,
    overflow: 'hidden',
    paddingLeft: 12,
    paddingRight: 12,
    paddingVertical: 6,
  },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 3 },
  name: { fontFamily: font.rn.bold, fontSize: fs.chatSender, lineHeight: lh.chatSender },
  words: { fontFamily: font.rn.regular, fontSize: 13.5, lineHeight: 18 },
});
