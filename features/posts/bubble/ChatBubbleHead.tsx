/*
 * Writes the name line above a run of posts, with a role pill for staff. The colours depend on two
 * things: whether the ground is a strong fill, and whether the writer belongs to the staff. A
 * person's own posts get no head.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';

import type { ChatAuthor } from '../author/ChatAuthor';
import { useChatColours } from '@/kit/chat/useChatColours';
import { useChatLook } from '@/kit/chat/useChatLook';

interface ChatBubbleHeadProps {
  author: ChatAuthor;
  /** It stands on a filled bubble. */
  solid?: boolean;
}

/** The writer's name, and what they are here. */
export function ChatBubbleHead({ author, ...given }: ChatBubbleHeadProps) {
  // An explicit false is kept: ChatPost passes it for a creator's card, which then gets tinted ink
  // although the author is the creator.
  const solid = given.solid ?? author.creator;
  const look = useChatLook();
  const colours = useChatColours();
  const { gammaChat } = useStrings();
  // Placed after the hooks, so they run in the same order whoever the author is.
  if (author.mine) return null;
  const staff = author.creator || Boolean(author.role);
  // White on a fill, the tint for staff on a plain ground, the ordinary name colour for members.
  const ink = solid ? '#FFFFFF' : staff ? colours.tintInk : look.name;
  return (
    <View style={styles.head}>
      <ScaledText numberOfLines={1} style={[solid || staff ? styles.staff : styles.name, { color: ink }]}>
        {author.name}
      </ScaledText>
      {solid || staff ? (
        <View style={[styles.pill, { backgroundColor: solid ? 'rgba(255,255,255,0.25)' : colours.solid }]}>
          <ScaledText numberOfLines={1} allowFontScaling={!solid} style={styles.role}>
            {(author.role ?? gammaChat.creator).toUpperCase()}
          </ScaledText>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The name may shrink and is cut to one line, while the pill below keeps its width, so a long name
 * does not squeeze out the role.
 */
const type = { fontSize: fs.chatSender, lineHeight: lh.chatSender, flexShrink: 1 };
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...type, fontFamily: font.rn.semibold },
  staff: { ...type, fontFamily: font.rn.bold },
  pill: { flexShrink: 0, paddingHorizontal: 6, paddingVertical: 1, borderRadius: 6 },
  role: {
    fontFamily: font.rn.bold,
    fontSize: fs.chatPill,
    lineHeight: lh.chatPill,
    letterSpacing: 0.3,
    color: '#FFFFFF',
  },
});
