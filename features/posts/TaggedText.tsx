import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { withLinks } from '@/features/cards/links/withLinks';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';

import { splitTags } from './splitTags';

interface TaggedTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
  tagColor: string;
  trailing?: ReactNode;
}

/** A tag that ends inside a Hindi letter must stay in its face: two faces would tear the letter apart. */
const isCut = (next = '') => /^\p{M}/u.test(next);

/** Words with their hashtags in colour, and their web addresses to press. */
export function TaggedText({ text, style, tagColor, trailing }: TaggedTextProps) {
  const tagged = (words: string) => {
    const parts = splitTags(words);
    if (parts.length === 1) return words;
    return parts.map((part, at) =>
      at % 2 ? (
        <ScaledText
          key={at}
          style={[{ color: tagColor }, !isCut(parts[at + 1]) && { fontFamily: font.rn.semibold }]}
        >
          {part}
        </ScaledText>
      ) : (
        part
      ),
    );
  };
  return (
    <ScaledText style={style}>
      {withLinks(text, tagged)}
      {trailing}
    </ScaledText>
  );
}
