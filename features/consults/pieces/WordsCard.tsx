/*
 * Lists words with their meanings inside a single card, as one flowing text.
 */
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/** A few words and what they stand for, a line each. */
export function WordsCard({ items }: { items: readonly (readonly [word: string, text: string])[] }) {
  // The lines are nested in one text and parted by line breaks, so a long meaning wraps under its
  // word. Each word serves as key and must occur once.
  const { c } = useTheme();
  return (
    <Card>
      <Text style={[typeStyle('meta'), { lineHeight: 21, color: c.meta }]}>
        {items.map(([word, text], at) => (
          <Text key={word}>
            {at > 0 ? '\n' : ''}
            <Text style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{word}</Text>
            {` · ${text}`}
          </Text>
        ))}
      </Text>
    </Card>
  );
}
