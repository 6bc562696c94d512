import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import type { boldSpans } from './boldSpans';

interface BoldPiecesProps {
  pieces: ReturnType<typeof boldSpans>;
  color: string;
}

/** The pieces of a text inside another text. */
export const BoldPieces = ({ pieces, color }: BoldPiecesProps) =>
  pieces.map(({ text, bold }, at) =>
    bold ? (
      // oxlint-disable-next-line no-array-index-key: the pieces have no other name
      <Text key={at} style={{ fontFamily: font.rn.bold, color }}>
        {text}
      </Text>
    ) : (
      text
    ),
  );
