import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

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

/** Words with their hashtags in colour. */
export function TaggedText({ text, style, tagColor, trailing }: TaggedTextProps) {
  const parts = splitTags(text);
  return (
    <ScaledText style={style}>
      {parts.length === 1
        ? text
        : parts.map((part, at) =>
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
          )}
      {trailing}
    </ScaledText>
  );
}
