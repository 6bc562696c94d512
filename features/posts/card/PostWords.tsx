/*
 * Draws the words of a post, either as one tagged text or in parts: a label, a bold question and
 * the remaining text. `leadInOf` and `askedLine` look for those parts in the original words; a
 * translation skips both and is drawn whole. Colours and type size come from the flags of the
 * caller.
 */
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { TaggedText } from '../TaggedText';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { askedLine } from '../content/askedLine';
import { leadInOf } from '../content/leadInOf';
import { useChatColours } from '@/kit/chat/useChatColours';

interface PostWordsProps {
  post: GroupMessage;
  /** The words to draw: the post's own, or their translation. */
  text: string;
  isTranslated?: boolean;
  /** White on a bubble in a strong colour. */
  solid?: boolean;
  /** In a channel's larger type. */
  large?: boolean;
  /** Blanks for the foot that lies over the end. */
  room?: string;
}

/** A post's text, its label and question set apart. */
export function PostWords({
  post,
  text,
  isTranslated = false,
  solid = false,
  large = false,
  room = '',
}: PostWordsProps) {
  const { c } = useTheme();
  const { tintInk } = useChatColours();
  const ink = solid ? '#FFFFFF' : c.ink;
  const accent = solid ? '#FFFFFF' : tintInk;
  const style = [large ? styles.large : styles.words, { color: ink }];
  // A lead-in is looked for just in text posts by staff, while a question may be anyone's.
  const leadIn = !isTranslated && post.kind === 'text' && post.author.isStaff ? leadInOf(text) : null;
  const asked = isTranslated ? null : askedLine(text);
  // The blanks join the last text on either path, since the foot lies over the end of the words.
  if (!leadIn && !asked) return <TaggedText text={text + room} style={style} tagColor={accent} />;
  // A question goes before a lead-in: with both found, the label and the closing text are taken
  // from `asked`. An answer that is an empty string is kept, as `??` passes over null and
  // undefined alone.
  return (
    <View style={styles.parts}>
      <ScaledText style={[styles.label, { color: accent }]}>
        {asked?.lead ?? leadIn?.label}
        {leadIn?.extra ? <ScaledText style={styles.extra}> · {leadIn.extra}</ScaledText> : null}
      </ScaledText>
      {asked ? <ScaledText style={[style, styles.question]}>{asked.question}</ScaledText> : null}
      <TaggedText text={(asked?.answer ?? leadIn?.rest ?? '') + room} style={style} tagColor={accent} />
    </View>
  );
}

/**
 * The question's style comes after the base style in the array, so it changes the font and keeps
 * size and ink.
 */
const styles = StyleSheet.create({
  words: typeStyle('bubble'),
  large: typeStyle('body'),
  parts: { gap: 3 },
  label: { ...typeStyle('pill'), fontFamily: font.rn.bold },
  extra: { fontFamily: font.rn.medium },
  question: { fontFamily: font.rn.bold },
});
