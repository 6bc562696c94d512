import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { markTerm } from './markTerm';

export function Highlight({ text, term }: { text: string; term: string }) {
  const { c } = useTheme();
  const marked = [typeStyle('row'), { fontFamily: font.rn.extrabold, color: c.primary }];
  return (
    <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
      {markTerm(text, term).map((piece, at) =>
        at % 2 ? (
          <Text key={at} style={marked}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
}
